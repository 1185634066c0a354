/** Returns the items with a text that contains the search text. If that is blank, returns all items. */
export function searchItems<Item>(
  items: readonly Item[],
  searchText: string,
  getTexts: (item: Item) => readonly (string | null | undefined)[],
): readonly Item[] {
  if (!searchText.trim()) return items;
  const text = searchText.toLowerCase();
  return items.filter((item) => getTexts(item).some((part) => part?.toLowerCase().includes(text)));
}
