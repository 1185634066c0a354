import { getFullName } from '#/session/getFullName';

type User = { id: string; firstName: string; lastName: string };

/**
 * Returns a contact's name, with "(Me)" for the signed-in user or "(Submitter)" for the submitter of the work order.
 */
export function getContactName(
  user: User,
  me: { id: string } | null | undefined,
  submittedById: string | null | undefined,
): string {
  const name = getFullName(user);
  if (user.id === me?.id) return `${name} (Me)`;
  return user.id === submittedById ? `${name} (Submitter)` : name;
}
