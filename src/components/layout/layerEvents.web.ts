/** The Escape key is the browser's back request. */
export function interceptBackRequests(handle: () => void): () => void {
  const handleKey = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.isComposing) handle();
  };
  // Text fields keep their keys to themselves, so this listens before them.
  document.addEventListener('keydown', handleKey, true);
  return () => document.removeEventListener('keydown', handleKey, true);
}

export const keepPressesInside = { onClick: (event: Event) => event.stopPropagation() };
