/** The Escape key is the browser's back request. */
export function interceptBackRequests(handle: () => void): () => void {
  const handleKey = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.isComposing) handle();
  };
  document.addEventListener('keydown', handleKey);
  return () => document.removeEventListener('keydown', handleKey);
}

export const keepPressesInside = { onClick: (event: Event) => event.stopPropagation() };
