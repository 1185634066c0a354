import { createHash } from 'node:crypto';
import type { User } from './data/users';
import type { Records } from './records';

/**
 * A user's token follows from the name and the password of the sample data: it outlives a restart of the
 * service, and who changes the password stays signed in.
 */
export const getToken = ({ username, firstPassword }: User): string =>
  createHash('sha256').update(`${username}\n${firstPassword}`).digest('hex');

export const findUserByToken = ({ users }: Records, token: string): User | undefined =>
  users.find((user) => getToken(user) === token);

export function findUserByName({ users }: Records, name: string): User | undefined {
  const wanted = name.trim().toLowerCase();
  return users.find(({ username, email }) => username === wanted || email.toLowerCase() === wanted);
}
