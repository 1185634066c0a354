import { prepare, runPackage } from './tools.mjs';

await prepare();
// If the address of the service is empty, the app sends its requests to the address from which it was loaded.
runPackage('expo', ['export', '--platform', 'web', '--output-dir', 'dist/web'], {
  TAVO_SERVICE_URL: '',
  TAVO_BUILD_TYPE: 'debug',
});
