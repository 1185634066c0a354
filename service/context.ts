import type { User } from './data/users';
import type { Records } from './records';

/** What every resolver knows of the request that it answers. */
export type Context = {
  records: Records;
  /** The user whom the request acts as. */
  user: User;
  /** The user who signed in. */
  realUser: User;
  /** Where the service was reached: stored files have their addresses there. */
  origin?: string;
  /** The fields inside of an answer ("workOrder.notes") that a test wants to fail. */
  failedFields?: readonly string[];
  /** What a test wants fields inside of an answer to say. */
  values?: Record<string, unknown>;
};
