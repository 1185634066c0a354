/** What stays of a stored file's address: behind the "?" each reading of the same one brings another signature. */
export const withoutSignature = (url: string): string => url.split('?', 1)[0]!;
