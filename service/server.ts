import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { networkInterfaces } from 'node:os';
import { extname, join, normalize } from 'node:path';
import { getContentType } from './contentTypes';
import { createService } from './createService';

// In development, the app comes from another port.
const crossOrigin = {
  Vary: 'Origin',
  'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE',
  'Access-Control-Allow-Headers':
    'Authorization, Content-Type, X-Impersonate, X-AppScreen, X-SessionId, Accept',
  'Access-Control-Expose-Headers': 'Date',
  'Access-Control-Max-Age': '600',
};

/**
 * Whether a page comes from this machine. Other pages in a developer's browser could read the tokens in the
 * log.
 */
function isOwnOrigin(origin: string): boolean {
  if (!URL.canParse(origin)) return false;
  const host = new URL(origin).hostname.replace(/^\[|\]$/g, '');
  const addresses = Object.values(networkInterfaces()).flatMap((all = []) => all);
  return host === 'localhost' || addresses.some(({ address }) => address === host);
}

async function toRequest(message: IncomingMessage): Promise<Request> {
  const chunks: Buffer[] = [];
  for await (const chunk of message) chunks.push(chunk);
  const headers = new Headers();
  for (const [name, value] of Object.entries(message.headers)) headers.set(name, String(value));
  const hasBody = message.method !== 'GET' && message.method !== 'HEAD';
  return new Request(`http://${message.headers.host}${message.url}`, {
    method: message.method,
    headers,
    body: hasBody ? Buffer.concat(chunks) : undefined,
  });
}

/** Returns an empty text for a path that can't be decoded. */
function decodePath(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return '';
  }
}

/** Serves a file of the exported app. If there is no such file, paths without an extension open the app. */
async function serveApp(folder: string, { url }: Request): Promise<Response> {
  const path = normalize(decodePath(new URL(url).pathname));
  const read = async (name: string) =>
    new Response(await readFile(join(folder, name)), {
      headers: { 'Content-Type': getContentType(name) },
    });
  return read(path).catch(() => (extname(path) ? new Response(null, { status: 404 }) : read('index.html')));
}

async function send(response: Response, target: ServerResponse) {
  target.writeHead(response.status, Object.fromEntries(response.headers));
  target.end(Buffer.from(await response.arrayBuffer()));
}

type Options = { port: number; host: string; appFolder?: string; password?: string };

/** Starts the service. With `appFolder`, it also serves the exported app from the same origin. */
export function startServer({
  port,
  host,
  appFolder,
  password,
}: Options): Promise<{ port: number; close(): void }> {
  const service = createService({ password });

  const server = createServer(async (message, target) => {
    try {
      // Phones send no origin.
      const { origin } = message.headers;
      if (origin && !isOwnOrigin(origin)) return void target.writeHead(403).end();
      target.setHeaders(new Map(Object.entries(crossOrigin)));
      if (origin) target.setHeader('Access-Control-Allow-Origin', origin);
      if (message.method === 'OPTIONS') return void target.writeHead(204).end();
      const request = await toRequest(message);
      const response = await service.handle(request);
      if (response === 'drop') {
        // Send the first byte before the connection ends, because browsers retry a request that got no
        // response at all.
        target.writeHead(200, { 'Content-Length': 2 }).write('{', () => message.socket.destroy());
        return;
      }
      if (response) return await send(response, target);
      if (appFolder && request.method === 'GET')
        return await send(await serveApp(appFolder, request), target);
      target.writeHead(404).end();
    } catch (error) {
      console.error(error);
      target.writeHead(500).end();
    }
  });

  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, () => {
      const { port } = server.address() as AddressInfo;
      resolve({ port, close: () => void server.close().closeAllConnections() });
    });
  });
}
