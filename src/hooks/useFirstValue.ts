import { useState } from 'react';

/**
 * Returns the first value that isn't missing, and ignores all later ones. So a form keeps the value with
 * which it started.
 */
export function useFirstValue<Value>(value: Value | null | undefined): Value | undefined {
  const [first, setFirst] = useState(value ?? undefined);
  if (first === undefined && value != null) setFirst(value);
  return first;
}
