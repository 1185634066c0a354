/** For the branch that remains after all known values have been handled. */
export function assertUnreachable(value: never): never {
  throw new Error(`Unstable state reached with value: ${String(value)}`);
}

/** Removes missing entries when it is used with `filter`. It also removes 0, false and empty texts. */
export function notNullOrUndefined<T>(value: T): value is NonNullable<T> {
  return Boolean(value);
}
