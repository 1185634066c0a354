const plainCharacters: Record<string, string> = {
  '‘': "'",
  '’': "'",
  '“': '"',
  '”': '"',
  // The Arabic decimal mark.
  '\u066B': '.',
  // The Arabic mark between thousands. It doesn't become a comma, because a comma can be a decimal mark.
  '\u066C': "'",
};

/**
 * Replaces characters that only some keyboards type: the curly quotation marks of iPhones, and Arabic and Persian
 * digits.
 */
export const toPlainCharacters = (text: string): string =>
  text.replace(
    /[‘’“”\u066B\u066C\u0660-\u0669\u06F0-\u06F9]/g,
    // In hexadecimal, the code of each digit ends with the digit itself.
    (character) => plainCharacters[character] ?? String(character.charCodeAt(0) % 16),
  );

/** Converts a name or a search text, so that they can be compared. Upper and lower case don't matter. */
export const toSearchable = (text: string): string => toPlainCharacters(text).toLowerCase();
