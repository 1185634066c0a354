import type { Page } from '@playwright/test';
import { dot, expect, openWorkOrder, press, test } from './fixtures';

async function openForm(page: Page) {
  await press(page, 'Work Order Actions');
  await press(page, /^Edit Work Order/);
  await expect(page.getByText('Edit Work Order Details').last()).toBeVisible();
}

async function save(page: Page) {
  await press(page, 'Save');
  await expect(page.getByText('Work order updated successfully.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Save' })).toBeHidden();
}

test.beforeEach(async ({ page, service }) => {
  await service.signAddresses();
  await openWorkOrder(page, 'Walk-in cooler at 48 °F and rising');
});

test('a manager changes the issue and the photo of a work order', async ({ page }) => {
  await openForm(page);
  await press(page, 'Category');
  await page.getByRole('textbox', { name: 'Search' }).fill('plumb');
  await press(page, 'Plumbing');

  // Choose an issue from the tree.
  await press(page, 'Issue');
  await press(page, 'Drain');
  await press(page, 'Floor drain');
  await press(page, 'Backs up');
  await expect(page.getByRole('button', { name: /^Issue\s*Backs up/ })).toBeVisible();
  // Find an issue by searching.
  await press(page, 'Issue');
  await page.getByRole('textbox', { name: 'Search' }).fill('hot w');
  await press(page, 'No hot water');
  await expect(page.getByRole('button', { name: /^Issue\s*No hot water/ })).toBeVisible();
  // Describe an issue in words.
  await press(page, 'Issue');
  await page.getByLabel('Clear Search').click();
  await press(page, 'Other / Not found');
  await page.getByRole('textbox', { name: 'Issue Title' }).fill('Water: brown in the morning');

  await press(page, 'Remove photo 1');
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Upload a photo');
  await (await chooser).setFiles([{ name: 'a.png', mimeType: 'image/png', buffer: dot }]);
  await page.getByRole('checkbox', { name: 'Photo 1' }).click();
  await press(page, /^Select/);
  await page.getByRole('textbox', { name: 'Facility Access Details' }).fill('Through the garage.');
  await save(page);

  await expect(page.getByText('Plumbing: Water: brown in the morning').last()).toBeVisible();
  await openForm(page);
  await expect(page.getByRole('textbox', { name: 'Issue Title' })).toHaveValue('Water: brown in the morning');
  await expect(page.getByRole('textbox', { name: 'Facility Access Details' })).toHaveValue(
    'Through the garage.',
  );
  const photo = page.getByLabel('Photo 1', { exact: true }).locator('img').first();
  await expect(photo).toHaveAttribute('src', /_storage\/photos/);
  await expect(page.getByLabel('Photo 2', { exact: true })).toBeHidden();
});

test('an invalid scheduling timeline is replaced first, and the work order is then saved once', async ({
  page,
  service,
}) => {
  await openForm(page);
  await press(page, 'Scheduling Timeline *');
  await press(page, /^Service by the end of the next business day/);
  await press(page, 'Save');
  await expect(page.getByText('Choose a new scheduling timeline and submit').last()).toBeVisible();

  await press(page, 'New Scheduling Timeline *');
  await press(page, /^Service within 7 days/);
  await page.getByRole('button', { name: 'Submit Work Order' }).dblclick();
  await expect(page.getByText('Work order updated successfully.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Work Order Actions' })).toBeVisible();

  const saves = (await service.log()).filter(
    ({ operation }) => operation === 'Facility_EditWorkOrderForm_EditWorkOrder',
  );
  expect(saves.map(({ variables }) => variables.input)).toEqual([
    expect.objectContaining({ expectedServiceTimeline: 'WITHIN_7_DAYS' }),
  ]);
});
