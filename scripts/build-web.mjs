import { prepare, runPackage } from './tools.mjs';

await prepare();
// Without an address here, the app sends its requests to the server that it was loaded from.
runPackage('expo', ['export', '--platform', 'web', '--output-dir', 'dist/web'], {
  TAVO_SERVICE_URL: '',
  TAVO_BUILD_TYPE: 'debug',
});
