import { View } from 'react-native';
import { useTheme } from '#/theme/ThemeProvider';
import type { IconColor, SurfaceColor } from '#/theme/theme';
import type { Icon } from './icons/createIcon';
import { Photo } from './Photo';

type Props = {
  /** The address of a photo. */
  image?: string | null;
  /** Shown if there is no photo, and until the photo has loaded. */
  Icon: Icon;
  color?: IconColor;
  surface?: SurfaceColor;
};

const size = 48;

/** A small square at the start of a row, with a photo or an icon. */
export function PictureTile({ image, Icon, color = 'subdued', surface = 'subdued' }: Props) {
  const { palette } = useTheme();
  const box = { width: size, height: size, borderRadius: 4 };

  return (
    <View
      style={[
        box,
        { alignItems: 'center', justifyContent: 'center', backgroundColor: palette.surface[surface] },
      ]}
    >
      <Icon size={24} color={color} />
      {image ? <Photo url={image} style={[box, { position: 'absolute' }]} /> : null}
    </View>
  );
}
