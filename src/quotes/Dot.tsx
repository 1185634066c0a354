import { type StyleProp, View, type ViewStyle } from 'react-native';

type Props = { color: string; style?: StyleProp<ViewStyle> };

/** Marks a status with its colour. */
export const Dot = ({ color, style }: Props) => (
  <View style={[{ width: 6, height: 6, borderRadius: 3, backgroundColor: color }, style]} />
);
