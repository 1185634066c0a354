import { View } from 'react-native';
import type { BoxProps } from './Row';

/** Lays its children out one below the other. All other props are styles of the container, as in `Row`. */
export function Column({ children, style, testID, ...layout }: BoxProps) {
  return (
    <View testID={testID} style={[{ flexDirection: 'column' }, style, layout]}>
      {children}
    </View>
  );
}
