import { useEffect, useState } from 'react';
import { useAppActive } from './useAppActive';

const minute = 60_000;

/**
 * Returns the current time. It is updated every minute, and when the app returns to the foreground. Without
 * it, a component would show an old time until something else changes.
 */
export function useNow(): Date {
  const [now, setNow] = useState(() => new Date());
  const update = () => setNow(new Date());
  useAppActive(update);
  useEffect(() => {
    const timer = setInterval(update, minute);
    return () => clearInterval(timer);
  }, []);
  return now;
}
