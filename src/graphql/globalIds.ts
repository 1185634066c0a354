/*
 * A record's id is the base64 of its type name, a colon and its number, such as "WorkOrder:123".
 * `atob` throws if a text is not base64.
 */

/** Returns the record's number. */
export function fromGlobalId(id: string | null | undefined): number | undefined {
  return id ? Number(atob(id).split(':')[1]) : undefined;
}

export function isBase64(text: string | null | undefined): boolean {
  return text ? btoa(atob(text)) === text : false;
}

/** Returns true if the text is a record's id. Checks the type name too, because short words can be valid base64. */
export function isGlobalId(text: string): boolean {
  try {
    return isBase64(text) && /^[A-Z][A-Za-z0-9_]*:\d*(:|$)/.test(atob(text));
  } catch {
    return false;
  }
}
