import { createHash } from 'node:crypto';
import type { User } from './data/users';
import type { Records } from './records';

/**
 * A user's token follows from name and password: it outlives a restart of the service, and a changed
 * password withdraws it.
 */
export const getToken = ({ username, password }: User): string =>
  createHash('sha256').update(`${username}\n${password}`).digest('hex');

export const findUserByToken = ({ users }: Records, token: string): User | undefined =>
  users.find((user) => getToken(user) === token);

export const findUserByName = ({ users }: Records, name: string): User | undefined =>
  users.find(({ username, email }) => [username, email].includes(name.trim().toLowerCase()));
