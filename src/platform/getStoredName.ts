/** The maximum length of a file name, in bytes. */
const longestName = 255;
const longestExtension = 20;

const getSize = (text: string): number => new TextEncoder().encode(text).length;

/** Returns a safe file name for a label that other people chose. The name never contains a folder. */
export function getStoredName(label: string): string {
  const lastSegment = label.slice(label.lastIndexOf('/') + 1);
  const name = lastSegment.replace(/\p{Cc}/gu, '').replace(/^\.+/, '');
  if (!name) return 'file';
  if (getSize(name) <= longestName) return name;

  const dot = name.lastIndexOf('.');
  const extension = dot > 0 && name.length - dot <= longestExtension ? name.slice(dot) : '';
  const letters = [...name.slice(0, name.length - extension.length)].slice(0, longestName);
  while (getSize(letters.join('') + extension) > longestName) letters.pop();
  return letters.join('') + extension;
}
