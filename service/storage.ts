import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { getContentType } from './contentTypes';

export const storagePath = '/_storage/';

/** Where the file with that key can be read. */
export const getFileUrl = (key: string, origin = ''): string =>
  origin + storagePath + key.split('/').map(encodeURIComponent).join('/');

/** The whole address of a file that may lie in this service's storage. */
export const completeUrl = (url: string, origin = ''): string => (url.startsWith('/') ? origin + url : url);

/** The key of the file that can be read there; nothing for an address outside of the storage. */
export const getFileKey = (url: string): string | undefined => {
  const [, path] = url.split('?', 1)[0]!.split(storagePath);
  return path?.split('/').map(decodeURIComponent).join('/');
};

/** The answer with this signature in the addresses of all stored files. */
export const signAddresses = (answer: unknown, origin: string, signature: number): unknown =>
  JSON.parse(JSON.stringify(answer), (_, value) =>
    typeof value === 'string' && value.startsWith(origin + storagePath)
      ? `${value.split('?', 1)[0]}?signature=${signature}`
      : value,
  );

type StoredFile = { type: string; content: ArrayBuffer | Buffer<ArrayBuffer> };

const sampleFolder = join(__dirname, 'files');

/** The key of a file that lies in `files/`, for the sample data. */
export const getSampleKey = (name: string): string => `samples/${name}`;

const sampleFiles = readdirSync(sampleFolder).map((name): [string, StoredFile] => [
  getSampleKey(name),
  { type: getContentType(name), content: readFileSync(join(sampleFolder, name)) },
]);

/** Keeps uploaded files in memory and gives them back with their type. */
export function createStorage() {
  const files = new Map(sampleFiles);
  let count = 0;

  return {
    /** A key that no other file has, ending in the file's name without the folders before it. */
    createKey: (folder: string, fileName: string) => `${folder}/${++count}/${fileName.split('/').at(-1)}`,
    async put({ key, file }: Record<string, string | File>): Promise<Response> {
      if (typeof key !== 'string' || typeof file !== 'object') return new Response(null, { status: 400 });
      files.set(key, { type: file.type, content: await file.arrayBuffer() });
      // Some storages label even nothing as a page.
      return new Response(null, { status: 204, headers: { 'Content-Type': 'text/html' } });
    },
    get(key: string): Response {
      const file = files.get(key);
      if (!file) return new Response(null, { status: 404 });
      // What users uploaded never runs as a page of this origin.
      const headers = { 'Content-Type': file.type, 'Content-Security-Policy': 'sandbox' };
      return new Response(file.content, { headers });
    },
  };
}
