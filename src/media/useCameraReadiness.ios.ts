import { useEffect, useRef, useState } from 'react';
import { useAppActive } from '#/hooks/useAppActive';

const settlingTime = 500;
const restartTime = 1000;

/** The simulator takes pictures too, but never says anything of its camera. */
const longestWait = 5000;

/**
 * iOS ends the app when a picture is taken without a live connection to the camera. That is there a moment after the
 * camera says that it has started, or which lenses it has since it was turned round.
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
    // While the app isn't in front the camera is off, and it says nothing of starting again.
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
        // It tells its lenses before it starts, too.
        if (hasStarted.current) waitFor(settlingTime);
      },
    },
  };
}
