type Text = string | null | undefined;

/** Whether a stored text is the sent one. The service may remove spaces around it, and store an empty text as null. */
export const isSameText = (stored: Text, sent: Text): boolean =>
  (stored ?? '').trim() === (sent ?? '').trim();
