import { StyleSheet, View } from 'react-native';
import { AddEquipmentStrings } from '#/strings/AddEquipmentStrings';
import { useTheme } from '#/theme/ThemeProvider';
import { LoadingSpinner } from '../feedback/LoadingSpinner';
import { PicturePolaroidLandscape } from '../icons/PicturePolaroidLandscape';
import { TakingPicturesSquare } from '../icons/TakingPicturesSquare';
import { Spacer } from '../layout/Spacer';
import { Photo } from '../Photo';
import { Text } from '../Text';
import { TouchableOpacity } from '../Touchable';

type Props = {
  /** The address of the photo. */
  image?: string | null;
  /** Called when the user presses the tile and it has no photo yet. */
  onPress?(): void;
  onImagePressed?(): void;
  variant: 'Camera' | 'Library';
  loading?: boolean;
};

const variants = {
  Camera: { Icon: TakingPicturesSquare, label: AddEquipmentStrings.cameraLabel },
  Library: { Icon: PicturePolaroidLandscape, label: AddEquipmentStrings.libraryLabel },
};

/** A tile for adding a photo. It then shows that photo. */
export function ImageField({ image, onPress, onImagePressed, variant, loading = false }: Props) {
  const { background, surface, border } = useTheme().palette;
  const { Icon, label } = variants[variant];

  if (image) {
    return (
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="Photo"
        aria-busy={loading}
        onPress={() => onImagePressed?.()}
        style={[styles.tile, { backgroundColor: surface.default }]}
      >
        <Photo url={image} style={StyleSheet.absoluteFill} />
        {loading && (
          <View
            style={[StyleSheet.absoluteFill, styles.centred, { backgroundColor: background.modalOverlay }]}
          >
            <LoadingSpinner size="large" color="onDecorative3" />
          </View>
        )}
      </TouchableOpacity>
    );
  }

  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => onPress?.()}
      style={[
        styles.tile,
        styles.centred,
        {
          paddingHorizontal: 8,
          borderWidth: 1,
          borderColor: border.default,
          backgroundColor: surface.default,
        },
      ]}
    >
      <Icon size={24} color="subdued" />
      <Spacer size={8} />
      <Text fontSize={16} color="subdued" textAlign="center">
        {label}
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  // Fills a cell of a grid, even if the cell is lower than this.
  tile: { height: 150, flexGrow: 1, flexShrink: 1, borderRadius: 8, overflow: 'hidden' },
  centred: { alignItems: 'center', justifyContent: 'center' },
});
