import type { Page } from '@playwright/test';
import { expect, signIn, test } from './fixtures';

const profileButton = (page: Page) => page.getByRole('button', { name: 'Profile' });

async function startSingleSignOn(page: Page, username: string) {
  await page.goto('/');
  await page.getByText('Login with SSO').click();
  await page.getByRole('textbox', { name: 'Username or Email' }).fill(username);
  await page.getByRole('button', { name: 'Continue with SSO' }).click();
}

test('a manager signs in, stays signed in and logs out', async ({ page }) => {
  await signIn(page, 'manager', 'wrong');
  await expect(page.getByText('Your username/email or password is not correct.')).toBeVisible();

  await page.getByLabel('Password').fill('tavo-demo');
  await page.getByLabel('Password').press('Enter');
  await expect(profileButton(page)).toBeVisible();

  await page.reload();
  await profileButton(page).click();
  await page.getByRole('button', { name: 'Log Out' }).click();
  await expect(page.getByLabel('Username or Email')).toBeVisible();

  await page.reload();
  await expect(page.getByLabel('Username or Email')).toBeVisible();
});

test("users who can't sign in see the reason", async ({ page, service }) => {
  await signIn(page, 'locked');
  await expect(page.getByText('This account is locked. Contact Tavo to unlock it.')).toBeVisible();

  await signIn(page, 'vendor');
  await expect(page.getByRole('alertdialog', { name: 'Are you a partner?' })).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();

  await service.fail({ operation: '/users/facility-manager/login/', ok: false });
  await signIn(page, 'manager');
  await expect(page.getByText('There was a problem loading data.')).toBeVisible();
  await expect(page.getByLabel('Username or Email')).toHaveValue('manager');
});

test('a user can request a link to reset their password', async ({ page }) => {
  await page.goto('/');
  await page.getByText('Forgot Password').click();
  const username = page.getByLabel('Username', { exact: true });
  const send = page.getByRole('button', { name: 'Send Reset Link' });
  await expect(send).toBeDisabled();

  await username.fill('nobody-knows');
  await send.click();
  await expect(page.getByText('There is no user with this name.')).toBeVisible();

  await username.fill('sso');
  await send.click();
  await expect(
    page.getByText('Your organization manages your password. Ask them to reset it.'),
  ).toBeVisible();

  await username.fill('manager');
  await send.click();
  await expect(page.getByText('Instructions to reset your password have been sent')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Log In' })).toBeVisible();
});

test("single sign-on accepts a token only from the web app's own page", async ({ page, service }) => {
  const token = 'TokenResponse: {"token":"stolen"}';
  await page.route('https://idp.example/', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `Foreign page<script>parent.postMessage(${JSON.stringify(token)}, '*')</script>`,
    }),
  );
  await startSingleSignOn(page, 'sso');
  const frame = page.frameLocator('iframe');
  await expect(frame.getByText('Sofia Lind')).toBeVisible();

  // The window around the frame has the right origin, but it isn't the page that signs users in.
  await page.evaluate((message) => window.postMessage(message, '*'), token);
  await page.evaluate(() => document.querySelector('iframe')?.setAttribute('src', 'https://idp.example/'));
  await expect(frame.getByText('Foreign page')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Log In' })).toBeVisible();
  expect((await service.log()).map(({ operation }) => operation)).not.toContain('FetchMe');

  await startSingleSignOn(page, 'sso');
  await frame.getByText('Continue').click();
  await expect(profileButton(page)).toBeVisible();
});

test("the service's staff act for one user, and then for another", async ({ page }) => {
  await signIn(page, 'staff');
  await page.getByText('Client *').click();
  await page.getByLabel('Search by name or FORG code').fill('forg7001');
  await expect(page.getByText('Old Mill Pantry')).toBeHidden();
  await page.getByText('Copper Kettle Kitchens').click();
  await page.getByText('Facility (Optional)').click();
  await page.getByText('Copper Kettle Lakeside').click();
  await page.getByRole('button', { name: 'Search' }).click();

  await expect(page.getByText('Maya Torres (Owner)')).toBeVisible();
  await expect(page.getByText('Hugo Marsh')).toBeHidden();
  await page.getByText('Jonas Reyes').click();
  const search = page.getByLabel('Search by name', { exact: true });
  const impersonate = page.getByRole('button', { name: 'Impersonate' });
  await search.fill('maya');
  await expect(page.getByText('Jonas Reyes')).toBeHidden();
  await expect(impersonate).toBeDisabled();
  await search.clear();
  await impersonate.click();
  await expect(page.getByText('are impersonating jonas@tavo.example')).toBeVisible();

  await page.reload();
  await page.getByText('Switch User').click();
  await page.getByText('Client *').click();
  await page.getByText('Rye & Barley Bakeries').click();
  await page.getByRole('button', { name: 'Search' }).click();
  await page.getByLabel('Search by name', { exact: true }).fill('poppy');
  await page.getByText('Poppy Clarke').click();
  await page.getByRole('button', { name: 'Impersonate' }).click();
  await expect(page.getByText('are impersonating poppy@tavo.example')).toBeVisible();

  await page.getByText('Switch User').click();
  await page.getByRole('button', { name: 'Log Out' }).click();
  await expect(page.getByLabel('Username or Email')).toBeVisible();
});
