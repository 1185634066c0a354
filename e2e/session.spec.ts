import { expect, signIn, test } from './fixtures';

test('a signed-in manager is still there after a reload', async ({ page }) => {
  await signIn(page, 'manager');
  await expect(page.getByText('Maya Torres')).toBeVisible();

  await page.reload();
  await expect(page.getByText('Maya Torres')).toBeVisible();

  await page.getByRole('button', { name: 'Log Out' }).click();
  await expect(page.getByLabel('User name')).toBeVisible();
});
