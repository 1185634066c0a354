import type { LocalFile, Upload, UploadReply } from './localFiles';

/** `fetch` doesn't tell how far an upload has come. */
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

/** A browser gives its files as addresses of their content (blob:, data:). */
export async function openLocalFile(uri: string): Promise<LocalFile> {
  const content = await (await fetch(uri)).blob();
  return {
    type: content.type,
    size: content.size,
    upload: (url, upload) => uploadFile(content, url, upload),
  };
}
