/**
 * Returns whether a version is older than the minimum. Parts are compared as numbers, so 2.10 is newer than 2.8.3.
 * Parts that the minimum lacks don't count.
 */
export function isLockedOut(version: string, minimum: string): boolean {
  const parts = version.split('.');
  for (const [index, part] of minimum.split('.').entries()) {
    const difference = Number(part) - Number(parts[index]);
    if (difference) return difference > 0;
  }
  return false;
}
