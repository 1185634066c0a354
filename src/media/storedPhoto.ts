import { withoutSignature } from '#/components/withoutSignature';

/** A photo in the form that the service returns and accepts. */
export type StoredPhoto = { url: string };

/** Returns the part of the address that is the same in each response. Use it to compare photos. */
export const getPhotoName = ({ url }: StoredPhoto): string => withoutSignature(url);
