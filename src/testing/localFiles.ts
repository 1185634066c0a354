import type { LocalFile, Upload } from '#/platform/localFiles';

const types: Record<string, string> = {
  docx: 'application/msword',
  pdf: 'application/pdf',
  txt: 'text/plain',
};

/** Returns a file for every address. Uploads go to the local service of the test. */
export async function openLocalFile(uri: string): Promise<LocalFile> {
  const content = `content of ${uri}`;
  const upload = async (url: string, { fields, name, type, signal }: Upload) => {
    const form = new FormData();
    for (const [field, value] of Object.entries(fields)) form.append(field, value);
    form.append('file', new File([content], name, { type }));
    const response = await fetch(url, { method: 'POST', body: form, signal });
    return {
      status: response.status,
      type: response.headers.get('Content-Type') ?? '',
      body: await response.text(),
    };
  };
  return { type: types[uri.split('.').at(-1)!] ?? '', size: content.length, upload };
}
