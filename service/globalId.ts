/** The service names a record by the base64 of its type, a colon and its key. */
export const globalId = (type: string, key: number): string => btoa(`${type}:${key}`);

// Far above the keys of the sample data.
let lastKey = 1_000_000;

/** The id of a record that a request makes. */
export function createId(type: string): string {
  lastKey += 1;
  return globalId(type, lastKey);
}
