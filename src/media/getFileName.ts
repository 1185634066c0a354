/** The file's name in an address; fails where it is not a valid one. */
export function getFileName(uri: string): string {
  const [path = ''] = uri.split(/[?#]/);
  return decodeURIComponent(path.slice(path.lastIndexOf('/') + 1));
}
