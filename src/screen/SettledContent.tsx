import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';

/** For how long a slow answer holds up the rest. */
const patience = 3000;

type Props = {
  /** Whether all that decides what the content offers has been answered, or has failed. */
  isSettled: boolean;
  /** Not where another spinner tells already that something is still to come. */
  showLoadingSpinner?: boolean;
  children: ReactNode;
};

/**
 * Content that comes as a whole, so that nothing moves under the finger. Until then it is there but hidden: what
 * its parts read is asked for at once. What is read anew later never hides it again.
 */
export function SettledContent({ isSettled, showLoadingSpinner = true, children }: Props) {
  const [isShown, setShown] = useState(isSettled);
  if (isSettled && !isShown) setShown(true);

  useEffect(() => {
    if (isShown) return;
    const timer = setTimeout(() => setShown(true), patience);
    return () => clearTimeout(timer);
  }, [isShown]);

  return (
    <>
      {!isShown && showLoadingSpinner && <LoadingSpinner style={{ padding: 24 }} />}
      <View style={isShown ? undefined : { display: 'none' }}>{children}</View>
    </>
  );
}
