/** The selection after a tap on a photo: out if it was in, else added at its end or in place of all others. */
export function toggleSelection(selection: readonly string[], uri: string, isMultiple: boolean) {
  if (selection.includes(uri)) return selection.filter((other) => other !== uri);
  return isMultiple ? [...selection, uri] : [uri];
}
