import { useState } from 'react';

/** The value that was there first. A form that has begun with it isn't taken away by what comes later. */
export function useFirstValue<Value>(value: Value | null | undefined): Value | undefined {
  const [first, setFirst] = useState(value ?? undefined);
  if (first === undefined && value != null) setFirst(value);
  return first;
}
