/** Returns a record's id: the base64 of its type, a colon and its key. */
export const globalId = (type: string, key: number): string => btoa(`${type}:${key}`);

// The keys of new records start far above those of the sample data.
let lastKey = 1_000_000_000;

/** Returns the id for a new record. */
export function createId(type: string): string {
  lastKey += 1;
  return globalId(type, lastKey);
}
