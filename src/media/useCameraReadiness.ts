import { useEffect, useState } from 'react';
import { whenPictureShows } from './whenPictureShows';

/** Returns whether the camera can take a picture, and the event handlers for `CameraView`. */
export function useCameraReadiness(isOn: boolean, _facing: string) {
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    // When the camera is turned on again, it has to get ready again.
    if (!isOn) setReady(false);
  }, [isOn]);

  return { isReady, events: { onCameraReady: () => void whenPictureShows().then(() => setReady(true)) } };
}
