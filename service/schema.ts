import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { makeExecutableSchema } from '@graphql-tools/schema';
import type { Resolvers } from './context';
import { dateTime } from './dateTime';
import { activityResolvers } from './resolvers/activities';
import { budgetResolvers } from './resolvers/budgets';
import { equipmentResolvers } from './resolvers/equipment';
import { escalationResolvers } from './resolvers/escalations';
import { featureFlagResolvers } from './resolvers/featureFlags';
import { impersonationResolvers } from './resolvers/impersonation';
import { internalRequestResolvers } from './resolvers/internalRequests';
import { organizationResolvers } from './resolvers/organizations';
import { profileResolvers } from './resolvers/profile';
import { reviewResolvers } from './resolvers/reviews';
import { serviceResolvers } from './resolvers/services';
import { supportChatResolvers } from './resolvers/supportChat';
import { userResolvers } from './resolvers/users';
import { visitResolvers } from './resolvers/visits';
import { workOrderResolvers } from './resolvers/workOrders';

const schemaFolder = join(__dirname, '../schema');

const typeDefs = readdirSync(schemaFolder, { recursive: true, encoding: 'utf8' })
  .filter((name) => name.endsWith('.graphql'))
  .map((name) => readFileSync(join(schemaFolder, name), 'utf8'));

const resolvers: Resolvers[] = [
  userResolvers,
  featureFlagResolvers,
  impersonationResolvers,
  profileResolvers,
  supportChatResolvers,
  organizationResolvers,
  serviceResolvers,
  workOrderResolvers,
  activityResolvers,
  visitResolvers,
  escalationResolvers,
  internalRequestResolvers,
  reviewResolvers,
  equipmentResolvers,
  budgetResolvers,
];

/** The schema that the app is typed against, with the rules that the screens rely on. */
export const schema = makeExecutableSchema({ typeDefs, resolvers: [{ DateTime: dateTime }, ...resolvers] });
