/*
 * Starts the real server on a free port and requests its log with various origins, both directly
 * and as OPTIONS preflights, comparing the status and the allowed origin.
 */
import { request } from 'node:http';
import { networkInterfaces } from 'node:os';
import { startServer } from './server';

const ownAddresses = Object.values(networkInterfaces())
  .flatMap((all = []) => all)
  .map(({ address, family }) => `http://${family === 'IPv6' ? `[${address}]` : address}:8081`);

test('only pages from this machine can use the service', async () => {
  const { port, close } = await startServer({ port: 0, host: '127.0.0.1' });
  const ask = (method: string, headers: Record<string, string>) =>
    new Promise((resolve) => {
      request({ port, method, headers, path: '/_service/log' }, (response) => {
        // Discards the body, since an unread response would hold its connection open.
        response.resume();
        resolve([response.statusCode, response.headers['access-control-allow-origin']]);
      }).end();
    });

  expect(await ask('GET', {})).toEqual([200, undefined]);
  for (const origin of ['http://localhost:8081', ...ownAddresses]) {
    expect(await ask('GET', { origin })).toEqual([200, origin]);
    expect(await ask('OPTIONS', { origin })).toEqual([204, origin]);
  }
  // The second origin merely begins with "localhost", and "null" isn't a parsable URL.
  for (const origin of ['https://evil.example', 'http://localhost.evil.example', 'http://8.8.8.8', 'null']) {
    expect(await ask('GET', { origin })).toEqual([403, undefined]);
    expect(await ask('OPTIONS', { origin })).toEqual([403, undefined]);
  }
  close();
});
