import type { User } from './data/users';
import type { Records } from './records';

/** Data about the request that every resolver receives. */
export type Context = {
  records: Records;
  /** The user as whom the request acts: the signed-in user, or the one whom they impersonate. */
  user: User;
  /** The user who signed in. */
  realUser: User;
  /** The service's own address, with which the addresses of stored files begin. */
  origin?: string;
  /** Nested fields ("workOrder.notes") that a test makes fail. */
  failedFields?: readonly string[];
  /** Values that a test sets for fields, by path. */
  values?: Record<string, unknown>;
};
