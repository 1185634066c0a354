import { setTimeout as sleep } from 'node:timers/promises';
import { getBrowser } from './browser.mjs';
import { findPort, forgetSettings, prepare, run, startPackage } from './tools.mjs';

const file = 'docs/app.jpg';
const size = { width: 390, height: 844 };

await prepare();
forgetSettings();
const executablePath = await getBrowser();
const { chromium } = await import('@playwright/test');
run('npm', ['run', '--silent', 'build:web']);
const port = await findPort(4000);
const address = `http://localhost:${port}`;
const service = startPackage('tsx', ['service/main.ts', '--port', String(port), '--app', 'dist/web']);
const browser = await chromium.launch({ executablePath });

/** Returns a picture of the screen that the manager sees after pressing these texts, as HTML. */
async function photograph(...path) {
  const page = await browser.newPage({
    viewport: size,
    hasTouch: true,
    locale: 'en-US',
    timezoneId: 'America/New_York',
  });
  await page.goto(address);
  await page.getByLabel('Username or Email').fill('manager');
  await page.getByLabel('Password').fill('tavo-demo');
  for (const text of ['Log In', ...path]) await page.getByText(text).last().click();
  await page.waitForLoadState('networkidle');
  // Animations have ended by then.
  await sleep(1500);
  const picture = await page.screenshot();
  await page.close();
  return `<img src="data:image/png;base64,${picture.toString('base64')}">`;
}

try {
  while (!(await fetch(address).catch(() => undefined))) await sleep(200);
  const pictures = [
    await photograph(),
    await photograph('Work Orders', /Pilot light keeps going out/),
    await photograph('New Request'),
  ];
  const page = await browser.newPage({ viewport: { width: 3 * size.width + 80, height: size.height + 40 } });
  await page.setContent(`
    <style>
      body { margin: 0; display: flex; gap: 20px; padding: 20px; background: #e9e9f0 }
      img { border-radius: 24px }
    </style>
    ${pictures.join('')}
  `);
  await page.screenshot({ path: file, type: 'jpeg', quality: 80 });
  console.log(`The picture is in ${file}.`);
} finally {
  await browser.close();
  service.kill();
}
