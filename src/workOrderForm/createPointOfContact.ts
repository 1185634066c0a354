export type ContactUser = {
  id: string;
  firstName: string;
  lastName: string;
  email?: string | null;
  profile?: { phone?: string | null } | null;
};

/** Whom a vendor can call about a work order. A change makes a new one. */
export type PointOfContact = {
  /** A member of the organization. */
  user?: ContactUser;
  /** Of somebody outside of it, as typed. */
  fullName: string;
  phoneNumber?: string;
  /** Whether "Other" was chosen: somebody outside of the organization. */
  isOther: boolean;
};

/** The contact that a work order has already. */
type StoredContact = {
  id: string;
  user?: ContactUser | null;
  fullName?: string | null;
  phoneNumber?: string | null;
};

/** Begins with what a work order has, with a user, or with nobody. */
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

/** Whether a vendor could tell whom to ask: a member, or a name or a number alone. */
export const isReachable = ({ user, fullName, phoneNumber }: PointOfContact): boolean =>
  Boolean(user || fullName || phoneNumber);
