/** A photo as the service gives it, and takes it back. */
export type StoredPhoto = { url: string };

/** What tells photos apart: behind the "?" each reading of the same one brings another signature. */
export const getPhotoName = ({ url }: StoredPhoto): string => url.split('?', 1)[0]!;
