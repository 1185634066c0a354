const plainCharacters: Record<string, string> = {
  '‘': "'",
  '’': "'",
  '“': '"',
  '”': '"',
  // Arabic numbers contain these two marks. The second doesn't become a comma, because that can be a decimal mark.
  '\u066B': '.',
  '\u066C': "'",
};

/**
 * Replaces characters that only some keyboards type: the curly quotation marks of iPhones, and Arabic and Persian
 * digits.
 */
export const toPlainCharacters = (text: string): string =>
  text.replace(
    /[‘’“”\u066B\u066C\u0660-\u0669\u06F0-\u06F9]/g,
    (character) => plainCharacters[character] ?? String(character.charCodeAt(0) % 16),
  );

/** Converts a name or a search text, so that they can be compared. Upper and lower case don't matter. */
export const toSearchable = (text: string): string => toPlainCharacters(text).toLowerCase();
