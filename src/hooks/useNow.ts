import { useEffect, useState } from 'react';
import { useAppActive } from './useAppActive';

const minute = 60_000;

/**
 * The time to render with: it goes on each minute, and when the app returns to the foreground. A clock that is
 * read while rendering stands still, as long as nothing else changes.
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
