import type { BrowserContext, Page } from '@playwright/test';
import { withCodeInSight } from './codeVideo';
import { dot, expect, signIn } from './fixtures';

const test = withCodeInSight('TAVO-42');

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();

async function openGallery(page: Page) {
  await signIn(page, 'manager');
  await expect(page.getByLabel('Password')).toBeHidden();
  await page.goto('/_gallery/media');
}

async function allowCamera(page: Page, context: BrowserContext) {
  await expect(page.getByText('Enable Camera Access')).toBeVisible();
  await context.grantPermissions(['camera']);
  await press(page, 'Continue');
}

async function pickFiles(
  page: Page,
  button: string,
  files: { name: string; mimeType: string; buffer: Buffer }[],
) {
  const chooser = page.waitForEvent('filechooser');
  await press(page, button);
  await (await chooser).setFiles(files);
}

test('a user can retake a photo, and a photo or code is used only once', async ({ page, context }) => {
  await openGallery(page);

  await press(page, 'Take a photo');
  await allowCamera(page, context);
  await press(page, 'Take photo');
  await press(page, 'Retake');
  await press(page, 'Take photo');
  await page.getByRole('button', { name: 'Use Photo' }).dblclick();
  await expect(page.getByText(/^data:image\/jpeg;base64,[^\n]+$/)).toBeVisible();

  await press(page, 'Scan a code');
  await expect(page.getByText('TAVO-42', { exact: true })).toBeVisible();

  await press(page, 'Scan and stay');
  await expect(page.getByText(/^TAVO-42\nTAVO-42/)).toBeAttached();
  // The code stays in front of the camera, which reads it about three times a second.
  await page.waitForTimeout(1000);
  await press(page, 'Close');
  await expect(page.getByText(/^TAVO-42\nTAVO-42$/)).toBeVisible();
});

test('if the user refuses the camera, they can go back, and if they allow it later, the camera opens directly', async ({
  page,
  context,
}) => {
  await openGallery(page);

  for (const answer of ['OK', 'Enable Access']) {
    await press(page, 'Take a photo');
    // The browser remembers the refusal, so the app explains the permission only the first time.
    if (answer === 'OK') await press(page, 'Continue');
    await expect(page.getByText('Camera Access Required')).toBeVisible();
    // This alert has no "cancel" button, so it must still be open after Escape. This presses the key several times, because
    // Chromium sometimes closes a dialog only at the second press.
    for (let times = 0; times < 4; times++) await page.keyboard.press('Escape');
    await press(page, answer);
    await expect(page.getByRole('button', { name: 'Close' })).toBeHidden();
  }

  await context.grantPermissions(['camera']);
  await press(page, 'Take a photo');
  await expect(page.getByRole('button', { name: 'Take photo' })).toBeVisible();
});

test('photos are returned in the order in which the user chose them', async ({ page }) => {
  await openGallery(page);
  await pickFiles(
    page,
    'Choose photos',
    ['a', 'b', 'c', 'd'].map((name) => ({ name: `${name}.png`, mimeType: 'image/png', buffer: dot })),
  );
  const pictures = page.getByRole('checkbox').locator('img');
  await expect(pictures).toHaveCount(4);
  const sources = await pictures.evaluateAll((images: HTMLImageElement[]) => images.map(({ src }) => src));
  for (const name of ['Photo 3', 'Photo 1', 'Photo 2', 'Photo 4', 'Photo 1']) {
    await page.getByRole('checkbox', { name }).click();
  }
  await press(page, 'Select (3)');
  await expect(page.getByText([2, 1, 3].map((index) => sources[index]).join(', '))).toBeVisible();
});

test('a document is uploaded, shared under a safe name and deleted once', async ({ page }) => {
  await openGallery(page);
  await pickFiles(page, 'Pick and upload', [
    { name: '50% off.docx', mimeType: 'application/msword', buffer: Buffer.from('offer') },
  ]);
  await expect(page.getByText('uploaded 50% off.docx')).toBeVisible();

  await press(page, 'Open the document');
  await expect(page.getByText('Preview Unavailable')).toBeVisible();
  const download = page.waitForEvent('download');
  await press(page, 'Share');
  expect((await download).suggestedFilename()).toBe('50% off.docx');

  await press(page, 'Delete');
  await press(page, 'Delete File');
  await expect(page.getByText(/removing\nremoved$/)).toBeVisible();

  await press(page, 'Show without a preview');
  await press(page, 'Share');
  await press(page, 'Back');
  await expect(page.getByText('shared x.txt')).toBeVisible();
});

test('an upload can take longer than two minutes if it makes progress', async ({ page, context }) => {
  await page.clock.install();
  await openGallery(page);
  const line = await context.newCDPSession(page);
  const speed = { offline: false, latency: 0, downloadThroughput: -1, uploadThroughput: 250_000 };
  await line.send('Network.emulateNetworkConditions', speed);
  await pickFiles(page, 'Pick and upload', [
    { name: 'long.docx', mimeType: 'application/msword', buffer: Buffer.alloc(1_500_000) },
  ]);
  for (let minute = 0; minute < 4; minute++) {
    await page.waitForTimeout(1000);
    await page.clock.fastForward('01:00');
  }
  await expect(page.getByText('uploaded long.docx')).toBeVisible();
});
