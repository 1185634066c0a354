import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

const always = () => true;

/** Whether the caller's screen is focused. Always true outside of screens. */
export function useIsInSight(): boolean {
  const navigation = useContext(NavigationContext);

  const subscribe = (onChange: () => void) => {
    const stopFocus = navigation?.addListener('focus', onChange);
    const stopBlur = navigation?.addListener('blur', onChange);
    return () => {
      stopFocus?.();
      stopBlur?.();
    };
  };
  const isFocused = navigation?.isFocused ?? always;
  return useSyncExternalStore(subscribe, isFocused, isFocused);
}
