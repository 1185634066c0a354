import { type ReactNode, useEffect } from 'react';
import { Keyboard, View, type ViewStyle } from 'react-native';

type Props = { isLocked: boolean; style?: ViewStyle; children: ReactNode };

/** Locks the fields inside of it while they are being sent. The user can still scroll, and leave the screen. */
export function FieldLock({ isLocked, style, children }: Props) {
  useEffect(() => {
    if (isLocked) Keyboard.dismiss();
  }, [isLocked]);
  return (
    // In a browser, `pointerEvents` doesn't stop the keyboard.
    <View {...(isLocked && { inert: true })} style={[style, { pointerEvents: isLocked ? 'none' : 'auto' }]}>
      {children}
    </View>
  );
}
