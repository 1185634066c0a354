import { type StyleProp, View, type ViewStyle } from 'react-native';

type Props = { color: string; style?: StyleProp<ViewStyle> };

/** A dot in the colour of a status. */
export const Dot = ({ color, style }: Props) => (
  <View style={[{ width: 6, height: 6, borderRadius: 3, backgroundColor: color }, style]} />
);
