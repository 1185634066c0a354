import { findChromium, forgetSettings, prepare, run, runPackage } from './tools.mjs';

/** Runs journeys in a browser, against the app as it is now. */
function runJourneys(files = []) {
  const chromium = findChromium();
  if (!chromium) {
    console.error(
      'The browser tests need Chromium: install it (Debian: apt-get install chromium) or name it in TAVO_CHROMIUM.',
    );
    process.exit(1);
  }
  run('npm', ['run', '--silent', 'build:web']);
  runPackage('playwright', ['test', '--config', 'e2e', ...files], { TAVO_CHROMIUM: chromium });
}

await prepare();
forgetSettings();

const files = process.argv.slice(2);
if (files.length === 0) {
  runPackage('tsc', ['--noEmit']);
  runPackage('biome', ['check', '--error-on-warnings']);
  runPackage('jest', []);
  runJourneys();
} else {
  const journeys = files.filter((file) => file.includes('e2e/') || file.endsWith('.spec.ts'));
  const others = files.filter((file) => !journeys.includes(file));
  if (others.length) runPackage('jest', others);
  if (journeys.length) runJourneys(journeys);
}
