import { useRef } from 'react';

/**
 * For what is asked for several times, where only the newest answer counts. The returned function begins anew, and
 * gives a test of whether that is still the newest beginning.
 */
export function useNewest() {
  const count = useRef(0);
  return () => {
    count.current += 1;
    const own = count.current;
    return () => own === count.current;
  };
}
