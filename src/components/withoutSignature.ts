/** Removes the signature from the address of a stored file. It comes after the "?" and differs in each response. */
export const withoutSignature = (url: string): string => url.split('?', 1)[0]!;
