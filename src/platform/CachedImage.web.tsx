import { Image, type ImageProps } from 'react-native';

type Props = Pick<ImageProps, 'accessible' | 'accessibilityLabel' | 'style' | 'onLoad' | 'onError'> & {
  source: { uri: string };
  contentFit: 'cover' | 'contain';
};

/** The browser itself decides how long it keeps an image. */
export const CachedImage = ({ contentFit, ...image }: Props) => <Image {...image} resizeMode={contentFit} />;

export const clearCachedImages = async (): Promise<void> => {};
