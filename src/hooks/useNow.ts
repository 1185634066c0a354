import { useEffect, useState } from 'react';
import { getServiceTime } from '#/api/serviceTime';
import { useAppActive } from './useAppActive';

const minute = 60_000;

const getNow = () => new Date(getServiceTime());

/**
 * Returns the current time by the service's clock, because components compare it with the service's deadlines. It is
 * updated every minute, and when the app returns to the foreground. Without this hook, a component would show an old time
 * until something else changes.
 */
export function useNow(): Date {
  const [now, setNow] = useState(getNow);
  const update = () => setNow(getNow());
  useAppActive(update);
  useEffect(() => {
    const timer = setInterval(update, minute);
    return () => clearInterval(timer);
  }, []);
  return now;
}
