import { Image, type ImageProps } from 'react-native';
import { usePhotoSource } from '#/media/usePhotoSource';

type Props = Pick<ImageProps, 'accessible' | 'accessibilityLabel' | 'style'> & {
  /** Of a stored photo, or of one on the device. */
  url: string;
};

/** A photo that fills its tile, whatever its shape. */
export function Photo({ url, ...image }: Props) {
  const { source, onError } = usePhotoSource(url);
  return <Image {...image} source={source} onError={onError} resizeMode="cover" resizeMethod="resize" />;
}
