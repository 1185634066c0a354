import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTheme } from '#/theme/ThemeProvider';
import type { SurfaceColor } from '#/theme/theme';

type Props = { size: number; color?: SurfaceColor; children?: ReactNode };

export function Circle({ size, color = 'default', children }: Props) {
  const { palette } = useTheme();
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        backgroundColor: palette.surface[color],
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      {children}
    </View>
  );
}
