import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { getContentType } from './contentTypes';

export const storagePath = '/_storage/';

/** Returns the address of the file with this key. */
export const getFileUrl = (key: string, origin = ''): string =>
  origin + storagePath + key.split('/').map(encodeURIComponent).join('/');

/** Returns the full address of a file. In the sample data, addresses of stored files have no origin. */
export const completeUrl = (url: string, origin = ''): string => (url.startsWith('/') ? origin + url : url);

/**
 * Returns the key of the file at this address. Returns undefined if the address is outside of the storage.
 */
export const getFileKey = (url: string): string | undefined => {
  const [, path] = url.split('?', 1)[0]!.split(storagePath);
  return path?.split('/').map(decodeURIComponent).join('/');
};

/** Adds this signature to the addresses of all stored files in a response. */
export const signAddresses = (answer: unknown, origin: string, signature: number): unknown =>
  JSON.parse(JSON.stringify(answer), (_, value) =>
    typeof value === 'string' && value.startsWith(origin + storagePath)
      ? `${value.split('?', 1)[0]}?signature=${signature}`
      : value,
  );

type StoredFile = { type: string; content: ArrayBuffer | Buffer<ArrayBuffer> };

const sampleFolder = join(__dirname, 'files');

/** Returns the key of a sample file in `files/`. */
export const getSampleKey = (name: string): string => `samples/${name}`;

const sampleFiles = readdirSync(sampleFolder).map((name): [string, StoredFile] => [
  getSampleKey(name),
  { type: getContentType(name), content: readFileSync(join(sampleFolder, name)) },
]);

/** Keeps uploaded files in memory, and serves them with their type. */
export function createStorage() {
  const files = new Map(sampleFiles);
  let count = 0;

  return {
    /** Returns a unique key that ends with the file's name, without the folders before it. */
    createKey: (folder: string, fileName: string) => `${folder}/${++count}/${fileName.split('/').at(-1)}`,
    async put({ key, file }: Record<string, string | File>): Promise<Response> {
      if (typeof key !== 'string' || typeof file !== 'object') return new Response(null, { status: 400 });
      files.set(key, { type: file.type, content: await file.arrayBuffer() });
      // Some storages send this type even with an empty response.
      return new Response(null, { status: 204, headers: { 'Content-Type': 'text/html' } });
    },
    get(key: string): Response {
      const file = files.get(key);
      if (!file) return new Response(null, { status: 404 });
      // An uploaded file must never run as a page of this origin.
      const headers = { 'Content-Type': file.type, 'Content-Security-Policy': 'sandbox' };
      return new Response(file.content, { headers });
    },
  };
}
