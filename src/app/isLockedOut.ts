/**
 * Whether the service no longer accepts a version. Parts are compared as numbers from the first on: 2.10
 * is newer than 2.8.3, and what the minimum leaves out decides nothing.
 */
export function isLockedOut(version: string, minimum: string): boolean {
  const parts = version.split('.');
  for (const [index, part] of minimum.split('.').entries()) {
    const difference = Number(part) - Number(parts[index]);
    if (difference) return difference > 0;
  }
  return false;
}
