import { followSteps } from '#/platform/browserHistory.web';

/** The browser's back requests are its Back and the Escape key. */
export function interceptBackRequests(handle: () => void, count = 1): () => void {
  const handleKey = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.isComposing) handle();
  };
  // Text fields keep their keys to themselves, so this listens before them.
  document.addEventListener('keydown', handleKey, true);
  const stopFollowing = followSteps({ count: () => count, goBack: handle });
  return () => {
    document.removeEventListener('keydown', handleKey, true);
    stopFollowing();
  };
}

export const keepPressesInside = { onClick: (event: Event) => event.stopPropagation() };
