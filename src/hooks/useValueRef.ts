import { type RefObject, useRef } from 'react';

/** Returns a ref with the value of the latest render, for callbacks that are called later. */
export function useValueRef<Value>(value: Value): RefObject<Value> {
  'use no memo';
  const ref = useRef(value);
  ref.current = value;
  return ref;
}
