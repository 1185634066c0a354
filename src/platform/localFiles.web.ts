import type { LocalFile } from './localFiles';

/** A browser gives its files as addresses of their content (blob:, data:). */
export async function openLocalFile(uri: string): Promise<LocalFile> {
  const content = await (await fetch(uri)).blob();
  return {
    type: content.type,
    size: content.size,
    formPart: (name, type) => new File([content], name, { type }),
  };
}
