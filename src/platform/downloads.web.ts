import type { DownloadedFile } from './downloads';

export async function downloadFile(url: string, name: string, signal: AbortSignal): Promise<DownloadedFile> {
  const response = await fetch(url, { credentials: 'omit', signal });
  if (!response.ok) throw new Error(`Download failed with status code ${response.status}`);
  return { uri: URL.createObjectURL(await response.blob()), name };
}

/** In a browser, a file is shared by saving it. */
export async function shareDownload({ uri, name }: DownloadedFile, _mimeType: string): Promise<void> {
  const link = document.createElement('a');
  link.href = uri;
  link.download = name;
  link.click();
}
