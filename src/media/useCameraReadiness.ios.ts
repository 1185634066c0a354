import { useEffect, useRef, useState } from 'react';
import { useAppActive } from '#/hooks/useAppActive';

const settlingTime = 500;
const restartTime = 1000;

/** The simulator's camera never reports its lenses, but can take pictures too. */
const longestWait = 5000;

/**
 * Returns whether the camera can take a picture, and the event handlers for `CameraView`. iOS ends the app if it takes
 * a picture without a live connection to the camera. The connection is live shortly after the camera has started. When
 * the user switches between front and back, it is live shortly after the camera has reported its new lenses.
 */
export function useCameraReadiness(isOn: boolean, facing: string) {
  const [isReady, setReady] = useState(false);
  const hasStarted = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const waitFor = (time: number) => {
    clearTimeout(timer.current);
    setReady(false);
    timer.current = setTimeout(() => setReady(true), time);
  };

  useEffect(() => {
    hasStarted.current = false;
  }, [isOn]);

  useEffect(() => {
    if (!isOn) return;
    waitFor(longestWait);
    return () => clearTimeout(timer.current);
  }, [isOn, facing]);

  useAppActive(() => {
    // While the app is in the background, the camera is off. It doesn't report when it starts again.
    if (hasStarted.current) waitFor(restartTime);
  });

  return {
    isReady,
    events: {
      onCameraReady() {
        hasStarted.current = true;
        waitFor(settlingTime);
      },
      onAvailableLensesChanged() {
        // The camera also reports its lenses before it has started.
        if (hasStarted.current) waitFor(settlingTime);
      },
    },
  };
}
