import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { makeExecutableSchema } from '@graphql-tools/schema';
import type { Resolvers } from './context';
import { featureFlagResolvers } from './resolvers/featureFlags';
import { userResolvers } from './resolvers/users';

const schemaFolder = join(__dirname, '../schema');

const typeDefs = readdirSync(schemaFolder, { recursive: true, encoding: 'utf8' })
  .filter((name) => name.endsWith('.graphql'))
  .map((name) => readFileSync(join(schemaFolder, name), 'utf8'));

const resolvers: Resolvers[] = [userResolvers, featureFlagResolvers];

/** The schema that the app is typed against, with the rules that the screens rely on. */
export const schema = makeExecutableSchema({ typeDefs, resolvers });
