/**
 * Returns the texts in the service's error data, which is a text, a list, or an object with texts for each field. If an
 * object has a `message`, only that is meant for the user.
 */
export function collectTexts(said: unknown): string[] {
  if (typeof said === 'string') return said ? [said] : [];
  if (typeof said !== 'object' || said === null) return [];
  return 'message' in said ? collectTexts(said.message) : Object.values(said).flatMap(collectTexts);
}
