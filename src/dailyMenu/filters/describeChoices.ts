import { format } from '#/strings/StringTable';

/** What the pill of a filter says: the name of the only choice, or how many there are. */
export function describeChoices<Choice>(
  choices: readonly Choice[],
  getName: (choice: Choice) => string,
  countText: string,
): string {
  const [first] = choices;
  return first !== undefined && choices.length === 1 ? getName(first) : format(countText, choices.length);
}
