import type { Page } from '@playwright/test';
import { dot, expect, openWorkOrder, press, signIn, test } from './fixtures';

const choose = (page: Page, name: string) => page.getByRole('radio', { name }).last().click();

test('reviews wait for the user when the app opens, until the user puts them off', async ({ page }) => {
  await signIn(page, 'reviewer');
  // On a small phone, the next question would appear below the visible part.
  await page.setViewportSize({ width: 375, height: 647 });
  await choose(page, 'Yes');
  await choose(page, 'Good');
  await expect(page.getByText('That’s great! What went well?')).toBeInViewport();
  await press(page, 'On time');
  await press(page, 'Submit');
  await press(page, 'Review Another');
  await choose(page, 'Good');
  await press(page, 'Well done');
  await press(page, 'Submit');
  await press(page, 'Not Right Now');
  await expect(page.getByText('Welcome, Ravi!')).toBeVisible();

  const answer = page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('Facility_Navigation_GetReviewRequests')),
  );
  await page.reload();
  await answer;
  await expect(page.getByText('Welcome, Ravi!')).toBeVisible();
  await expect(page.getByText('How Was Your Service?')).toBeHidden();
});

test("closing a review returns to the work order, and a sent review isn't requested again", async ({
  page,
}) => {
  const question = page.getByText('How did the vendor do?').last();
  await openWorkOrder(page, 'Deep clean after the ceiling repair');
  await question.click();
  await press(page, 'Back');
  await expect(page.getByText('How Was Your Service?')).toBeHidden();

  await question.click();
  await choose(page, 'Bad');
  await press(page, 'Left a mess');
  await press(page, 'Submit');
  await expect(page.getByText('Left a mess').last()).toBeVisible();
  await expect(page.getByText('How Was Your Service?')).toBeHidden();
  await expect(question).toBeHidden();
});

test('a manager corrects the equipment, the issue and the contact of a work order', async ({ page }) => {
  await openWorkOrder(page, 'Walk-in cooler at 48 °F and rising');
  const edit = (field: string) =>
    page.getByText(field, { exact: true }).locator('xpath=../..').getByText('Edit').click();

  await edit('Equipment');
  await press(page, 'Category');
  await press(page, 'Food Equipment');
  await press(page, 'Equipment');
  await press(page, 'Left Fryer');
  await press(page, 'Issue');
  await press(page, 'Other / Not found');
  await page.getByRole('textbox', { name: 'Issue Title' }).fill('Smells of gas');
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Upload a photo');
  await (await chooser).setFiles([{ name: 'a.png', mimeType: 'image/png', buffer: dot }]);
  await page.getByRole('checkbox', { name: 'Photo 1' }).click();
  await press(page, /^Select/);
  await press(page, 'Save');
  await expect(page.getByText('Work order successfully updated')).toBeVisible();
  await expect(page.getByText('Food Equipment: Smells of gas').last()).toBeVisible();
  await expect(page.getByText('Left Fryer').last()).toBeVisible();

  await edit('Point of Contact');
  await press(page, /^Point of Contact/);
  await press(page, 'Other / Add Contact');
  await page.getByLabel('Full Name *').fill('Night porter');
  await page.getByLabel('Phone *').fill('12');
  await press(page, 'Save');
  await expect(page.getByText('Phone is invalid.')).toBeVisible();
  await page.getByLabel('Phone *').fill('212 555 0199');
  await page.getByRole('textbox', { name: 'Facility Access Details' }).fill('Ring twice.');
  await press(page, 'Save');
  await expect(page.getByText('(212) 555-0199')).toBeVisible();
  await expect(page.getByText('Ring twice.').last()).toBeVisible();
});

test("a manager completes a vendor's work, with its date and invoice", async ({ page, service }) => {
  await openWorkOrder(page, 'Loose tiles at the host stand');
  await press(page, "What's the Status?");
  await press(page, 'The Work Order is ready to be invoiced.');
  await press(page, 'Visit Date');
  const date = page.getByLabel('Date', { exact: true });
  await date.pressSequentially('02/30/26');
  await expect(page.getByRole('button', { name: 'Confirm' })).toBeDisabled();
  await date.blur();
  await date.pressSequentially('01/02/26');
  await press(page, 'Confirm');
  await page.getByRole('radio', { name: 'Yes' }).click();
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Upload Invoice');
  const invoice = { name: 'Tiles.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };
  await (await chooser).setFiles(invoice);
  await expect(page.getByText('Tiles.pdf')).toBeVisible();
  await press(page, 'Update Status');

  await expect(page.getByText('Awaiting Invoice')).toBeVisible();
  const sent = (await service.log()).filter(({ operation }) => /Completion$|^Upload/.test(operation));
  expect(sent.map(({ operation }) => operation)).toEqual(['ForceWorkOrderCompletion', 'UploadVendorInvoice']);
  expect(sent[0]?.variables.input).toMatchObject({ visitDate: '2026-01-02T17:00:00.000Z' });
});
