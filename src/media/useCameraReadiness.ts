import { useEffect, useState } from 'react';
import { whenPictureShows } from './whenPictureShows';

/** Whether the camera can take a picture, and the handlers by which it tells. */
export function useCameraReadiness(isOn: boolean, _facing: string) {
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    // The next one has yet to get ready.
    if (!isOn) setReady(false);
  }, [isOn]);

  return { isReady, events: { onCameraReady: () => void whenPictureShows().then(() => setReady(true)) } };
}
