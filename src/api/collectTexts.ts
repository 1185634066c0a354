/**
 * The texts in what the service says of a refusal: one, a list of them, or an object with some for each field. Where a
 * `message` is among them, the rest is for programs.
 */
export function collectTexts(said: unknown): string[] {
  if (typeof said === 'string') return said ? [said] : [];
  if (typeof said !== 'object' || said === null) return [];
  return 'message' in said ? collectTexts(said.message) : Object.values(said).flatMap(collectTexts);
}
