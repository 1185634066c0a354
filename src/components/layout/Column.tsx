import { View } from 'react-native';
import type { BoxProps } from './Row';

/** Lays its children out one below the other. Every further prop is a style of the container, as in `Row`. */
export function Column({ children, style, testID, ...layout }: BoxProps) {
  return (
    <View testID={testID} style={[{ flexDirection: 'column' }, style, layout]}>
      {children}
    </View>
  );
}
