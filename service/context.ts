import type { User } from './data/users';
import type { Records } from './records';

/** What every resolver knows of the request that it answers. */
export type Context = {
  records: Records;
  /** The user whom the request acts as. */
  user: User;
  /** The user who signed in. */
  realUser: User;
};

// biome-ignore lint/suspicious/noExplicitAny: the schema checks what a resolver gets and gives
type Resolver = (parent: any, args: any, context: Context) => unknown;

export type Resolvers = Record<string, Record<string, Resolver>>;
