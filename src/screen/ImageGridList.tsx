import { useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { Grid } from '#/components/layout/Grid';
import { Photo } from '#/components/Photo';
import { PressableOpacity } from '#/components/PressableOpacity';
import { useTheme } from '#/theme/ThemeProvider';
import { useIsNearViewport } from './useIsNearViewport';

type Props<Item> = {
  images: readonly Item[];
  /** Without it the photos can't be pressed. */
  onImagePressed?(image: Item): void;
};

/** Photos as square tiles. */
export const ImageGridList = <Item extends { url: string; id?: string }>({
  images,
  onImagePressed,
}: Props<Item>) => (
  <Grid columnTargetWidth={120} gridGap={16} aspectRatio={1}>
    {images.map((image, index) => (
      <PressableOpacity
        key={image.id ?? index}
        accessibilityRole={onImagePressed ? 'button' : 'image'}
        accessibilityLabel={`Photo ${index + 1}`}
        disabled={!onImagePressed}
        onPress={() => onImagePressed?.(image)}
        style={{ flex: 1 }}
      >
        <PhotoWhenNear url={image.url} />
      </PressableOpacity>
    ))}
  </Grid>
);

/** Loads the photo only when the user has scrolled near it, because a page may have a hundred photos. */
function PhotoWhenNear({ url }: { url: string }) {
  const viewRef = useRef<ViewInstance>(null);
  const { isNear, measure } = useIsNearViewport(viewRef);
  const { surface } = useTheme().palette;
  return (
    // The background is a placeholder until the photo has loaded.
    <View
      ref={viewRef}
      onLayout={measure}
      style={{ flex: 1, borderRadius: 4, backgroundColor: surface.subdued }}
    >
      {isNear && <Photo url={url} style={{ flex: 1, borderRadius: 4 }} />}
    </View>
  );
}
