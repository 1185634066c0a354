import type { LocalFile, Upload, UploadReply } from './localFiles';

/** Uses an XMLHttpRequest, because `fetch` doesn't report the progress of an upload. */
const uploadFile = (content: Blob, url: string, { fields, name, type, onProgress, signal }: Upload) =>
  new Promise<UploadReply>((resolve, reject) => {
    const form = new FormData();
    for (const [field, value] of Object.entries(fields)) form.append(field, value);
    form.append('file', new File([content], name, { type }));

    const request = new XMLHttpRequest();
    request.open('POST', url);
    request.upload.onprogress = onProgress;
    request.onloadend = () => {
      const { status, responseText: body } = request;
      if (status) resolve({ status, type: request.getResponseHeader('Content-Type') ?? '', body });
      else reject(new TypeError('The upload got no answer'));
    };
    signal.addEventListener('abort', () => request.abort());
    request.send(form);
  });

/** In a browser, the address of a file leads to its content (blob:, data:). */
export async function openLocalFile(uri: string): Promise<LocalFile> {
  const content = await (await fetch(uri)).blob();
  return {
    type: content.type,
    size: content.size,
    upload: (url, upload) => uploadFile(content, url, upload),
  };
}
