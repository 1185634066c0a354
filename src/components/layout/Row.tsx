import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

export type BoxProps = ViewStyle & { children?: ReactNode; style?: StyleProp<ViewStyle>; testID?: string };

/** Lays its children out side by side. All other props are styles of the container, and override `style`. */
export function Row({ children, style, testID, ...layout }: BoxProps) {
  return (
    <View testID={testID} style={[{ flexDirection: 'row' }, style, layout]}>
      {children}
    </View>
  );
}
