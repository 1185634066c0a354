import { View } from 'react-native';
import { useTheme } from '#/theme/ThemeProvider';
import type { Icon } from './icons/createIcon';

const padding = 6;

/** A white icon on a dark disc, which keeps the icon visible on a light photo. */
export function IconOnPhoto({ Icon, size }: { Icon: Icon; size: number }) {
  const { background } = useTheme().palette;
  return (
    <View style={{ padding, borderRadius: size / 2 + padding, backgroundColor: background.modalOverlay }}>
      <Icon size={size} color="onHighlight" />
    </View>
  );
}
