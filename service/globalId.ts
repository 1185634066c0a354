/** The service names a record by the base64 of its type, a colon and its key. */
export const globalId = (type: string, key: number): string => btoa(`${type}:${key}`);
