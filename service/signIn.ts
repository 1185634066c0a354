import { createHash } from 'node:crypto';
import type { User } from './data/users';
import type { Records } from './records';

/**
 * Returns a user's token. It depends only on the sample data, so users stay signed in after the service
 * restarts or their password changes.
 */
export const getToken = ({ username, firstPassword }: User): string =>
  createHash('sha256').update(`${username}\n${firstPassword}`).digest('hex');

export const findUserByToken = ({ users }: Records, token: string): User | undefined =>
  users.find((user) => getToken(user) === token);

export function findUserByName({ users }: Records, name: string): User | undefined {
  const wanted = name.trim().toLowerCase();
  return users.find(({ username, email }) => username === wanted || email.toLowerCase() === wanted);
}
