/*
 * The service's record ids are the base64 of the type name, a colon and the record's numeric key.
 * Decoding text that is not base64 throws.
 */

/** The numeric key of a global id. */
export function fromGlobalId(id: string | null | undefined): number | undefined {
  return id ? Number(atob(id).split(':')[1]) : undefined;
}

export function isBase64(text: string | null | undefined): boolean {
  return text ? btoa(atob(text)) === text : false;
}

/** Whether a text names a record. Short words can be valid base64 by chance, so the type name counts too. */
export function isGlobalId(text: string): boolean {
  try {
    return isBase64(text) && /^[A-Z][A-Za-z0-9_]*:\d*(:|$)/.test(atob(text));
  } catch {
    return false;
  }
}
