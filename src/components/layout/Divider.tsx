import { View } from 'react-native';
import { useTheme } from '#/theme/ThemeProvider';

type Props = { marginHorizontal?: number; marginVertical?: number };

export function Divider({ marginHorizontal, marginVertical }: Props) {
  const { palette } = useTheme();
  return (
    <View
      style={{ borderTopWidth: 1, borderTopColor: palette.divider.default, marginHorizontal, marginVertical }}
    />
  );
}
