import { type RefObject, useRef } from 'react';

/** A reference that holds the value of the latest render, for callbacks that outlive it. */
export function useValueRef<Value>(value: Value): RefObject<Value> {
  'use no memo';
  const ref = useRef(value);
  ref.current = value;
  return ref;
}
