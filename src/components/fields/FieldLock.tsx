import { type ReactNode, useEffect } from 'react';
import { Keyboard, View, type ViewStyle } from 'react-native';

type Props = { isLocked: boolean; style?: ViewStyle; children: ReactNode };

/** Fields that stay as they are while they are sent. They can still be scrolled, and left. */
export function FieldLock({ isLocked, style, children }: Props) {
  useEffect(() => {
    if (isLocked) Keyboard.dismiss();
  }, [isLocked]);
  return (
    // A browser's keyboard also reaches what takes no touches.
    <View {...(isLocked && { inert: true })} style={[style, { pointerEvents: isLocked ? 'none' : 'auto' }]}>
      {children}
    </View>
  );
}
