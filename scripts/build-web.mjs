import { prepare, runPackage } from './tools.mjs';

await prepare();
// Without an address of its own the build asks the origin that it was loaded from.
runPackage('expo', ['export', '--platform', 'web', '--output-dir', 'dist/web'], {
  TAVO_SERVICE_URL: '',
  TAVO_BUILD_TYPE: 'debug',
});
