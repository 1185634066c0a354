/** The items of which one of the texts holds what is searched for; blanks alone let all pass. */
export function searchItems<Item>(
  items: readonly Item[],
  searchText: string,
  getTexts: (item: Item) => readonly (string | null | undefined)[],
): readonly Item[] {
  if (!searchText.trim()) return items;
  const text = searchText.toLowerCase();
  return items.filter((item) => getTexts(item).some((part) => part?.toLowerCase().includes(text)));
}
