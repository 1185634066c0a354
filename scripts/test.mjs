import { findChromium, prepare, run, runPackage } from './tools.mjs';

prepare();
runPackage('tsc', ['--noEmit']);
runPackage('biome', ['check', '--error-on-warnings']);
runPackage('jest', []);

const chromium = findChromium();
if (!chromium) {
  console.error(
    'The browser tests need Chromium: install it (Debian: apt-get install chromium) or name it in TAVO_CHROMIUM.',
  );
  process.exit(1);
}
run('npm', ['run', '--silent', 'build:web']);
runPackage('playwright', ['test', '--config', 'e2e'], { TAVO_CHROMIUM: chromium });
