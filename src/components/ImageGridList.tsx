import { Image } from 'react-native';
import { Grid } from './layout/Grid';
import { PressableOpacity } from './PressableOpacity';

type Props<Item> = {
  images: readonly Item[];
  /** Without it the photos can't be pressed. */
  onImagePressed?(image: Item): void;
};

/** Photos as square tiles. */
export function ImageGridList<Item extends { url: string; key?: string }>({
  images,
  onImagePressed,
}: Props<Item>) {
  return (
    <Grid columnTargetWidth={120} gridGap={16} aspectRatio={1}>
      {images.map((image, index) => (
        <PressableOpacity
          key={image.key ?? index}
          accessibilityRole={onImagePressed ? 'button' : 'image'}
          accessibilityLabel={`Photo ${index + 1}`}
          disabled={!onImagePressed}
          onPress={() => onImagePressed?.(image)}
          style={{ flex: 1 }}
        >
          <Image
            source={{ uri: image.url }}
            resizeMode="cover"
            resizeMethod="resize"
            style={{ flex: 1, borderRadius: 4 }}
          />
        </PressableOpacity>
      ))}
    </Grid>
  );
}
