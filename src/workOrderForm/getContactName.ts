import { getFullName } from '#/session/getFullName';

type User = { id: string; firstName: string; lastName: string };

/** Says of a contact whether it is the signed-in user, or who submitted the work order. */
export function getContactName(
  user: User,
  me: { id: string } | null | undefined,
  submittedById: string | null | undefined,
): string {
  const name = getFullName(user);
  if (user.id === me?.id) return `${name} (Me)`;
  return user.id === submittedById ? `${name} (Submitter)` : name;
}
