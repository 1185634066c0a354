import { followSteps } from '#/platform/browserHistory.web';

/** In a browser, the Back button and the Escape key go back. */
export function interceptBackRequests(handle: () => void, count = 1): () => void {
  const handleKey = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.isComposing) handle();
  };
  // Captures the event, because text fields stop it before it reaches the document.
  document.addEventListener('keydown', handleKey, true);
  const stopFollowing = followSteps({ count: () => count, goBack: handle });
  return () => {
    document.removeEventListener('keydown', handleKey, true);
    stopFollowing();
  };
}

export const keepPressesInside = { onClick: (event: Event) => event.stopPropagation() };
