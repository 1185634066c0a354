import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { executePackage } from './tools.mjs';

/** Returns whether Playwright can start the browser at this path. */
async function canStart(executablePath) {
  // Imported only here, because `npm test` may have to install Playwright first.
  const { chromium } = await import('@playwright/test');
  const browser = await chromium.launch({ executablePath }).catch(() => undefined);
  await browser?.close();
  return browser !== undefined;
}

/** Returns the path of an installed browser: the developer's own, or the one that Playwright has downloaded. */
async function findBrowser() {
  const { chromium } = await import('@playwright/test');
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  const folders = (process.env.PATH ?? '').split(delimiter);
  const paths = [
    ...folders.flatMap((folder) => names.map((name) => join(folder, name))),
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
    '/Applications/Chromium.app/Contents/MacOS/Chromium',
    'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
    chromium.executablePath(),
  ];
  for (const path of paths) if (existsSync(path) && (await canStart(path))) return path;
}

/** Installs Debian's own package of Chromium, if this is Debian and the user may install packages. */
async function installPackage() {
  const about = '/etc/os-release';
  const isDebian = existsSync(about) && /^ID=debian$/m.test(readFileSync(about, 'utf8'));
  if (!isDebian || process.getuid() !== 0) return;
  console.log('Installing Chromium with apt-get, for the tests in a browser …');
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  for (const args of [['update'], ['install', '--yes', '--no-install-recommends', 'chromium']])
    spawnSync('apt-get', ['-qq', ...args], { env, stdio: ['ignore', 'ignore', 'inherit'] });
  return findBrowser();
}

/** Downloads Playwright's own build of Chromium. */
async function download() {
  console.log('Downloading Chromium, for the tests in a browser …');
  if (executePackage('playwright', ['install', 'chromium']) !== 0) return;
  const path = await findBrowser();
  if (path || process.platform !== 'linux') return path;
  // This comes last, because Playwright asks for the administrator's password to install the missing libraries.
  executePackage('playwright', ['install', '--with-deps', 'chromium']);
  return findBrowser();
}

/** Returns the path of the browser for the tests, and installs one if there is none. */
export async function getBrowser() {
  const chosen = process.env.TAVO_CHROMIUM;
  const path = chosen
    ? (await canStart(chosen)) && chosen
    : ((await findBrowser()) ?? (await installPackage()) ?? (await download()));
  if (path) return path;

  console.error(
    chosen
      ? `\nTAVO_CHROMIUM is set to ${chosen}, but no browser starts there.`
      : `
The tests in a browser need Chromium or Chrome. Neither is installed, and installing Chromium has failed.
Install one of them yourself (on Debian: "apt-get install chromium" as root).
If "npm test" still doesn't find it, add its path: TAVO_CHROMIUM=/path/to/chromium npm test`,
  );
  process.exit(1);
}
