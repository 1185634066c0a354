import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useShadows } from '#/theme/shadows';
import { useTheme } from '#/theme/ThemeProvider';
import { Pressable } from './Pressable';

type Props = { onPress(): void; style?: StyleProp<ViewStyle>; trackingId?: string; children: ReactNode };

/** A raised card that can be pressed as a whole. */
export function CardButton({ onPress, style, trackingId, children }: Props) {
  const { surface } = useTheme().palette;
  const { makeShadow } = useShadows();
  return (
    <Pressable
      onPress={onPress}
      trackingId={trackingId}
      style={[{ padding: 16, borderRadius: 8, backgroundColor: surface.default }, makeShadow(2), style]}
    >
      {children}
    </Pressable>
  );
}
