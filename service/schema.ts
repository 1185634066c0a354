/*
 * Builds the executable GraphQL schema from the .graphql files in the schema folder and the
 * resolver maps of the service. All of this happens once, when the module is first imported, with
 * synchronous reads, so an unreadable folder or an invalid definition makes the import itself
 * fail. The type definitions say which fields exist, and the resolver maps say how to compute
 * them; makeExecutableSchema joins the two.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { makeExecutableSchema } from '@graphql-tools/schema';
import { date, dateTime } from './dateTime';
import { decimal } from './decimal';
import { activityResolvers } from './resolvers/activities';
import { activityFeedResolvers } from './resolvers/activityFeed';
import { attachmentResolvers } from './resolvers/attachments';
import { barcodeResolvers } from './resolvers/barcodes';
import { budgetResolvers } from './resolvers/budgets';
import { dailyMenuListResolvers } from './resolvers/dailyMenuLists';
import { dispatchResolvers } from './resolvers/dispatch';
import { equipmentResolvers } from './resolvers/equipment';
import { escalationResolvers } from './resolvers/escalations';
import { featureFlagResolvers } from './resolvers/featureFlags';
import { incidentResolvers } from './resolvers/incidents';
import { internalAppointmentResolvers } from './resolvers/internalAppointments';
import { internalRequestResolvers } from './resolvers/internalRequests';
import { invoiceResolvers } from './resolvers/invoices';
import { maintenancePlanResolvers } from './resolvers/maintenancePlans';
import { noteResolvers } from './resolvers/notes';
import { notificationResolvers } from './resolvers/notifications';
import { organizationResolvers } from './resolvers/organizations';
import { quoteResolvers } from './resolvers/quotes';
import { requestResolvers } from './resolvers/requests';
import { reviewResolvers } from './resolvers/reviews';
import { serviceResolvers } from './resolvers/services';
import { spendApprovalResolvers } from './resolvers/spendApprovals';
import { staffAssignmentResolvers } from './resolvers/staffAssignments';
import { supportChatResolvers } from './resolvers/supportChat';
import { troubleshootingResolvers } from './resolvers/troubleshooting';
import { userResolvers } from './resolvers/users';
import { vendorMatchResolvers } from './resolvers/vendorMatches';
import { visitResolvers } from './resolvers/visits';
import { workOrderChangeResolvers } from './resolvers/workOrderChanges';
import { workOrderFormResolvers } from './resolvers/workOrderForm';
import { workOrderResolvers } from './resolvers/workOrders';
import type { Resolvers } from './schema.generated';

/**
 * Resolved from this module's folder, so the service can be started from any working directory.
 */
const schemaFolder = join(__dirname, '../schema');

/**
 * With the recursive option, names include their subfolder, such as "jobs/visit.graphql", so
 * joining them to the schema folder gives a readable path. The utf8 encoding makes the names
 * strings, which endsWith needs. Other files and the folders themselves are filtered out by their
 * ending.
 */
const typeDefs = readdirSync(schemaFolder, { recursive: true, encoding: 'utf8' })
  .filter((name) => name.endsWith('.graphql'))
  .map((name) => readFileSync(join(schemaFolder, name), 'utf8'));

/**
 * Several maps add fields to the same type, such as Query and Mutation, and makeExecutableSchema
 * merges them. If two maps define the same field, the later one wins, so field names must not
 * overlap by accident. A new map takes effect only once it is in this list.
 */
const resolvers: Resolvers[] = [
  userResolvers,
  featureFlagResolvers,
  notificationResolvers,
  supportChatResolvers,
  organizationResolvers,
  serviceResolvers,
  workOrderResolvers,
  workOrderFormResolvers,
  requestResolvers,
  troubleshootingResolvers,
  workOrderChangeResolvers,
  maintenancePlanResolvers,
  activityResolvers,
  activityFeedResolvers,
  visitResolvers,
  noteResolvers,
  attachmentResolvers,
  escalationResolvers,
  internalRequestResolvers,
  internalAppointmentResolvers,
  staffAssignmentResolvers,
  invoiceResolvers,
  reviewResolvers,
  equipmentResolvers,
  barcodeResolvers,
  incidentResolvers,
  dispatchResolvers,
  dailyMenuListResolvers,
  vendorMatchResolvers,
  quoteResolvers,
  spendApprovalResolvers,
  budgetResolvers,
];

/** The schema with the resolvers of the local service. */
export const schema = makeExecutableSchema({
  typeDefs,
  resolvers: [{ Date: date, DateTime: dateTime, Decimal: decimal }, ...resolvers],
  // A field with arguments needs its own resolver. Without this check, a missing resolver would return null.
  resolverValidationOptions: { requireResolversForArgs: 'error' },
});
