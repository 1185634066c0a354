/** Keeps uploaded files in memory and gives them back with their type. */
export function createStorage() {
  const files = new Map<string, { type: string; content: ArrayBuffer }>();
  let count = 0;

  return {
    /** A key that no other file has, ending in the file's name without the folders before it. */
    createKey: (folder: string, fileName: string) => `${folder}/${++count}/${fileName.split('/').at(-1)}`,
    async put({ key, file }: Record<string, string | File>): Promise<Response> {
      if (typeof key !== 'string' || typeof file !== 'object') return new Response(null, { status: 400 });
      files.set(key, { type: file.type, content: await file.arrayBuffer() });
      return new Response(null, { status: 204 });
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
