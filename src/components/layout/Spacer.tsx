import { View } from 'react-native';

type Props = { size: number; orientation?: 'column' | 'row' };

/** A fixed gap: below the previous item, or beside it in a row. */
export function Spacer({ size, orientation = 'column' }: Props) {
  return <View style={orientation === 'column' ? { height: size } : { width: size }} />;
}
