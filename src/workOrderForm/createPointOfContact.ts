export type ContactUser = {
  id: string;
  firstName: string;
  lastName: string;
  email?: string | null;
  profile?: { phone?: string | null } | null;
};

/** The person whom a vendor can call about a work order. */
export type PointOfContact = {
  /** A member of the organization. */
  user?: ContactUser;
  /** The name of a contact outside of the organization. */
  fullName: string;
  phoneNumber?: string;
  /** Whether the contact is outside of the organization ("Other"). */
  isOther: boolean;
};

/** A contact as the service stores it in a work order. */
type StoredContact = {
  id: string;
  user?: ContactUser | null;
  fullName?: string | null;
  phoneNumber?: string | null;
};

/** Creates a contact from a stored one, from a user, or an empty one. */
export function createPointOfContact(source: StoredContact | { user?: ContactUser }): PointOfContact {
  if (!('id' in source)) return { fullName: '', isOther: false, ...source };
  const { user, fullName, phoneNumber } = source;
  return {
    user: user ?? undefined,
    fullName: fullName ?? '',
    phoneNumber: phoneNumber ?? undefined,
    isOther: !user,
  };
}

/** Returns whether the vendor knows whom to ask. A name or a phone number is enough. */
export const isValid = ({ user, fullName, phoneNumber }: PointOfContact): boolean =>
  Boolean(user || fullName || phoneNumber);
