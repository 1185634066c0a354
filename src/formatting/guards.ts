/** For the branch that is left when every known state has been handled. */
export function assertUnreachable(value: never): never {
  throw new Error(`Unstable state reached with value: ${String(value)}`);
}

/** Drops the missing entries of a list, and with them 0, false and empty texts. */
export function notNullOrUndefined<T>(value: T): value is NonNullable<T> {
  return Boolean(value);
}
