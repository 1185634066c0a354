import { useReducer } from 'react';

/** Returns a function that draws the calling component again. */
export function useForceUpdate(): () => void {
  const [, forceUpdate] = useReducer((count: number) => count + 1, 0);
  return forceUpdate;
}
