import type { Locator, Page } from '@playwright/test';
import { chooseTimeline, expect, press, requestRepair, signIn, test } from './fixtures';

const getLast = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();

/**
 * Clicks twice at the same place, as with a mouse, and waits until the app has reacted. The pause between the clicks is
 * in milliseconds, and `place` is 0 at the button's left edge and 1 at its right edge.
 */
async function doubleClick(page: Page, button: Locator, pause: number, place = 0.5) {
  await button.waitFor();
  const { x, y, width, height } = (await button.boundingBox())!;
  await page.mouse.click(x + width * place, y + height / 2);
  await page.waitForTimeout(pause);
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await page.waitForTimeout(500);
}

test('in a work request, a double click on "Back" or "Next" moves by only one step', async ({
  page,
  service,
}) => {
  await requestRepair(page);
  await doubleClick(page, getLast(page, 'Back'), 200);
  await expect(getLast(page, 'Category')).toContainText('Refrigeration');

  await press(page, 'Next');
  await press(page, 'Next');
  await press(page, 'Skip');
  await chooseTimeline(page);
  await page.getByRole('radio', { name: 'Northside Mechanical' }).click();
  await doubleClick(page, getLast(page, 'Next'), 450);
  await expect(getLast(page, 'Submit')).toBeVisible();
  const operations = (await service.log()).map(({ operation }) => operation);
  expect(operations).not.toContain('Facility_WorkOrderForm_CreateWorkOrder');
});

test('a double click that closes a screen presses nothing on the screen below', async ({ page }) => {
  await signIn(page, 'manager');
  await page.getByRole('tab', { name: 'Work Orders' }).click();
  await page.getByText('Lights over the pass flicker').click();
  await page.getByRole('link', { name: 'Edit Issue', exact: true }).click();
  await doubleClick(page, getLast(page, 'Cancel'), 300);
  await expect(page.getByRole('dialog', { name: 'Work Order Actions' })).toBeHidden();

  await doubleClick(page, getLast(page, 'Back'), 300);
  await expect(page.getByRole('heading', { name: 'Work Orders' })).toBeVisible();
});

test('a double click on "Resolve" leaves the alarm that moves up', async ({ page, service }) => {
  await signIn(page, 'manager');
  await page.getByRole('button', { name: 'Sensor Alarm Triggered' }).click();
  await doubleClick(page, page.getByRole('button', { name: 'Resolve' }).first(), 450);
  await expect(page.getByText('Incident marked as resolved.')).toBeVisible();
  const resolved = (await service.log()).filter(({ operation }) => operation.endsWith('ResolveIncidents'));
  expect(resolved).toHaveLength(1);
});

test('a double click on "Log In" leaves the alert that it opens, although "OK" lies at the same place', async ({
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 700 });
  await page.goto('/');
  await page.getByLabel('Username or Email').fill('vendor');
  await page.getByLabel('Password').fill('tavo-demo');
  await doubleClick(page, getLast(page, 'Log In'), 300, 0.8);
  await expect(page.getByRole('alertdialog')).toBeVisible();
});

test('a user who clicks until a row has loaded opens it', async ({ page, service }) => {
  await signIn(page, 'manager');
  await page.getByRole('button', { name: 'Profile' }).waitFor();
  await service.fail({ operation: 'Facility_WorkOrdersScreen_GetHomeScreenData', delayMs: 1500 });
  await page.getByRole('tab', { name: 'Work Orders' }).click();
  const title = page.getByRole('heading', { name: 'Work Orders' });
  await title.waitFor();
  await page.mouse.move(195, 400);
  for (let clickCount = 1; await title.isVisible(); clickCount++) {
    await page.mouse.down({ clickCount });
    await page.mouse.up({ clickCount });
    await page.waitForTimeout(300);
  }
});
