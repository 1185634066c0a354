type Text = string | null | undefined;

/** Whether a stored text is the one that was sent: the blanks around it may be gone, and an empty one with them. */
export const isSameText = (stored: Text, sent: Text): boolean =>
  (stored ?? '').trim() === (sent ?? '').trim();
