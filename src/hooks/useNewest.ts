import { useRef } from 'react';

/**
 * Returns a function that starts a new attempt. That function returns a check for whether the attempt is
 * still the newest one, so that responses to older attempts can be ignored.
 */
export function useNewest() {
  const count = useRef(0);
  return () => {
    count.current += 1;
    const own = count.current;
    return () => own === count.current;
  };
}
