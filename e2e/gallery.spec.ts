import type { Page } from '@playwright/test';
import { expect, signIn, test } from './fixtures';

test.beforeEach(async ({ page }) => {
  await signIn(page, 'manager');
  await expect(page.getByLabel('Password')).toBeHidden();
  await page.goto('/_gallery/frame');
});

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test("a toast appears above an open drawer, and the screen below can't be used", async ({ page }) => {
  await button(page, 'Message').click();
  await expect(button(page, 'Submit')).toHaveCount(0);

  await button(page, 'Cancel work order').click();
  await expect(page.getByText('The vendor can’t be reached')).toBeVisible();
  // Only the top layer can be used.
  await button(page, 'DISMISS').click();
  await expect(page.getByText('The vendor can’t be reached')).toBeHidden();

  await expect(page.getByText('Cancel this work order?')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Cancel this work order?')).toBeHidden();
  await expect(button(page, 'Submit')).toBeVisible();
  await expect(button(page, 'Message')).toBeFocused();
});

test('a drawer that is taller than the window scrolls to its last choice', async ({ page }) => {
  await button(page, 'Choices').click();
  await page.setViewportSize({ width: 390, height: 320 });
  const drawer = page.getByRole('dialog');
  await expect(drawer.getByText('Disabled')).not.toBeInViewport();
  await drawer.getByText('Plain').hover();
  await page.mouse.wheel(0, 1000);
  await expect(drawer.getByText('Disabled')).toBeInViewport();
});

test('a drawer inside a drawer closes alone, and a blocking overlay covers both', async ({ page }) => {
  await button(page, 'Form in a drawer').click();
  await button(page, 'Reason').click();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Why?')).toBeHidden();
  await expect(page.getByText('Put it off')).toBeVisible();
  // The focus returns to the button that opened the drawer.
  await expect(button(page, 'Reason')).toBeFocused();

  await button(page, 'Reason').click();
  await button(page, 'No parts').click();
  await expect(button(page, 'Reason No parts')).toBeVisible();

  await button(page, 'Save').click();
  await expect(page.getByLabel('Loading')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Save')).toHaveCount(0);
  await expect(button(page, 'Save')).toBeVisible();
});

test('a long screen docks its title, refetches when pulled or focused, and keeps its scroll position', async ({
  page,
}) => {
  const title = page.getByRole('heading', { name: 'Walk-in fridge' });
  await expect(page.getByText('Refetched 1 times')).toBeVisible();

  await page.mouse.move(200, 110);
  await page.mouse.down();
  await page.mouse.move(200, 240, { steps: 10 });
  await page.mouse.up();
  await expect(page.getByText('Refetched 2 times')).toBeVisible();

  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    await expect(page.getByText('Row 50', { exact: true })).toBeInViewport({ timeout: 50 });
  }).toPass({ intervals: [0] });
  await expect(title).not.toBeInViewport();
  await expect(page.getByText('Walk-in fridge')).toHaveCount(2);
  await expect(page.getByText('Refetched 2 times')).toBeInViewport();

  await button(page, 'Another').click();
  await expect(page.getByText('Refetched 1 times')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByText('Refetched 3 times')).toBeInViewport();
  await expect(page.getByText('Row 50', { exact: true })).toBeInViewport();
});

test('the gallery shows the components', async ({ page }) => {
  await page.goto('/_gallery/look');
  await expect(page.getByText('Icons', { exact: true })).toBeVisible();
});
