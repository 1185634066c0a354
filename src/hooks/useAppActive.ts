import { useEffect } from 'react';
import { AppState } from 'react-native';
import { useValueRef } from './useValueRef';

/** Runs a function each time the app returns to the foreground. */
export function useAppActive(onActive: () => void): void {
  const latest = useValueRef(onActive);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') latest.current();
    });
    return () => subscription.remove();
  }, []);
}
