import { withoutSignature } from '#/components/withoutSignature';

/** A photo as the service gives it, and takes it back. */
export type StoredPhoto = { url: string };

/** What tells photos apart. */
export const getPhotoName = ({ url }: StoredPhoto): string => withoutSignature(url);
