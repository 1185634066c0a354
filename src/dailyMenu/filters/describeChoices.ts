import { format } from '#/strings/StringTable';

/** Returns the text of a filter's pill: the name of the only choice, or the number of choices. */
export function describeChoices<Choice>(
  choices: readonly Choice[],
  getName: (choice: Choice) => string,
  countText: string,
): string {
  const [first] = choices;
  return first !== undefined && choices.length === 1 ? getName(first) : format(countText, choices.length);
}
