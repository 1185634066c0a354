import type { Page } from '@playwright/test';
import { findSample } from '../src/testing/findSample';
import { expect, signIn, slideDown, test } from './fixtures';

const getCards = (page: Page) => page.getByRole('button', { name: /^W\d+ - / });
const scroll = async (page: Page, distance: number) => {
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, distance);
};

test('the list loads further pages, and can be filtered by status and facility', async ({
  page,
  service,
}) => {
  await signIn(page, 'manager');
  await page.getByRole('tab', { name: 'Work Orders' }).click();
  await expect(getCards(page).first()).toBeVisible();
  // This work order is the second oldest, so it is on the last page.
  const last = page.getByText('Backflow valve is due for its test');
  await expect(async () => {
    await scroll(page, 3000);
    await expect(last).toBeVisible({ timeout: 500 });
  }).toPass();

  const drawer = page.getByRole('dialog');
  const openSection = (name: string) => drawer.getByRole('button', { name, exact: true }).click();
  await page.getByRole('button', { name: 'Filters', exact: true }).click();
  await openSection('Status');
  await drawer.getByRole('button', { name: 'Needs Payment' }).click();
  await openSection('Status');
  await openSection('Facility');
  await drawer.getByRole('button', { name: 'Copper Kettle Old City' }).click();
  await drawer.getByRole('button', { name: 'Apply Filters' }).click();
  await expect(getCards(page)).toHaveText([
    /Copper Kettle Old City.*Exit sign by the stairs is out.*Needs Payment/,
  ]);

  await page.getByRole('button', { name: 'Remove Copper Kettle Old City' }).click();
  await expect(getCards(page)).not.toHaveCount(1);
  await expect(getCards(page).first()).toContainText('Needs Payment');

  // Pulling the list down refetches it.
  const countReads = async () =>
    (await service.log()).filter(({ operation }) => operation.endsWith('GetHomeScreenData')).length;
  const before = await countReads();
  await slideDown(page, { x: 195, y: 300 }, 260);
  await expect.poll(countReads).toBe(before + 1);
});

test('search finds a work order by its code', async ({ page }) => {
  const { code } = findSample('Front window cracked');
  await signIn(page, 'manager');
  await page.getByRole('tab', { name: 'Work Orders' }).click();
  await page.getByRole('button', { name: 'Search' }).click();
  await page.getByRole('textbox', { name: 'Search for a job' }).fill(code);
  await expect(getCards(page)).toHaveText([new RegExp(`^${code} - `)]);
  await getCards(page).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('textbox', { name: 'Search for a job' })).toHaveValue(code);
});

test('a long list renders only the entries near the visible part', async ({ page, service }) => {
  await fetch(`${service.url}/_service/reset`, { method: 'POST', body: JSON.stringify({ workOrders: 300 }) });
  await signIn(page, 'manager');
  await page.getByRole('tab', { name: 'Work Orders' }).click();
  await expect(getCards(page).first()).toBeVisible();
  let pages = 0;
  const count = () => getCards(page).count();
  let most = 0;
  while (pages < 8) {
    await scroll(page, 4000);
    await page.waitForTimeout(150);
    most = Math.max(most, await count());
    pages = (await service.log()).filter(({ operation }) => operation.endsWith('GetHomeScreenData')).length;
  }
  expect(most).toBeLessThan(80);
});
