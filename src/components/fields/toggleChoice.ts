/** Removes a choice that is already in the list, and adds any other at the end. */
export function toggleChoice<Choice>(
  chosen: readonly Choice[],
  choice: Choice,
  getKey: (choice: Choice) => unknown = (choice) => choice,
): Choice[] {
  const others = chosen.filter((other) => getKey(other) !== getKey(choice));
  return others.length < chosen.length ? others : [...others, choice];
}
