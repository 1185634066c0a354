import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { Keyboard, View, type ViewStyle } from 'react-native';

type Props = { isLocked: boolean; style?: ViewStyle; children: ReactNode };

const IsLocked = createContext(false);

/** Whether a `FieldLock` around the caller is locked. */
export const useIsLocked = () => useContext(IsLocked);

/** Locks the fields inside of it while they are being sent. The user can still scroll, and leave the screen. */
export function FieldLock({ isLocked, style, children }: Props) {
  const isLockedOutside = useIsLocked();
  useEffect(() => {
    if (isLocked) Keyboard.dismiss();
  }, [isLocked]);
  return (
    <View
      // Without this, the phone would move the whole form into another native view when the form is locked.
      collapsable={false}
      style={[style, { pointerEvents: isLocked ? 'none' : 'auto' }]}
      // In a browser, `pointerEvents` doesn't stop the keyboard.
      {...(isLocked && { inert: true })}
    >
      {/* Screen readers press a control itself, so that `pointerEvents` doesn't stop them. */}
      <IsLocked value={isLocked || isLockedOutside}>{children}</IsLocked>
    </View>
  );
}
