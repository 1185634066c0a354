import { getBrowser } from './browser.mjs';
import { forgetSettings, prepare, run, runPackage } from './tools.mjs';

await prepare();
forgetSettings();

const args = process.argv.slice(2);
const isEverything = args.length === 0;
const isUnitTest = (arg) => /\.test\.tsx?$/.test(arg);
const isJourney = (arg) => /\be2e\b|\.spec\.ts/.test(arg);

// If a journey is named, the options are Playwright's. Otherwise they are Jest's.
const forPlaywright = args.some(isJourney) ? args.filter((arg) => !isUnitTest(arg)) : [];
const forJest = args.filter((arg) => !forPlaywright.includes(arg));

// This comes first, so that developers without a browser read it at once, and not after minutes of tests.
const browser = isEverything || forPlaywright.length ? await getBrowser() : undefined;

if (isEverything) {
  runPackage('tsc', ['--noEmit']);
  runPackage('biome', ['check', '--error-on-warnings']);
}
if (isEverything || forJest.length) runPackage('jest', forJest);
if (browser) {
  run('npm', ['run', '--silent', 'build:web']);
  runPackage('playwright', ['test', '--config', 'e2e', ...forPlaywright], { TAVO_CHROMIUM: browser });
}
