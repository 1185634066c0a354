import { useEffect, useState } from 'react';
import type { ImageProps } from 'react-native';
import { CachedImage } from '#/platform/CachedImage';
import { usePhotoSource } from './usePhotoSource';

type Props = Pick<ImageProps, 'accessible' | 'accessibilityLabel' | 'style'> & {
  /** The address of a stored photo, or of one on the device. */
  url: string;
};

const shortestPause = 3000;
const longestPause = 30_000;

/**
 * A photo that fills its area and is cropped if necessary. If it can't be loaded, it is retried less and less often, down
 * to twice a minute.
 */
export function Photo({ url, ...image }: Props) {
  const { source, onError, hasFailed, retry } = usePhotoSource(url);
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    if (!hasFailed) return;
    const timer = setTimeout(
      () => {
        setAttempt(attempt + 1);
        retry();
      },
      Math.min(shortestPause * 2 ** attempt, longestPause),
    );
    return () => clearTimeout(timer);
  }, [hasFailed]);

  return (
    <CachedImage
      // Only a new key makes an image load the same address again.
      key={attempt}
      {...image}
      source={source}
      onError={onError}
      contentFit="cover"
    />
  );
}
