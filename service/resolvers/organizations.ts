import type {
  OrganizationCanActions,
  QueryClientOrganizationArgs,
  QueryFacilitiesArgs,
  QueryInvoiceApprovalSettingsArgs,
} from '#/graphql/schema.generated';
import { sort, toConnection } from '../connections';
import type { Context, Resolvers } from '../context';
import type { Facility, Organization } from '../data/organizations';
import { canInOrganization } from '../permissions';

/** Staff who acts for nobody looks into every organization, anyone else into their own. */
export const getOrganizations = ({ records, user }: Context): Organization[] =>
  user.canImpersonate ? records.organizations : user.clientMemberships.map(({ client }) => client);

const findOrganization = (id: string, context: Context) =>
  getOrganizations(context).find((organization) => organization.id === id);

export const organizationResolvers: Resolvers = {
  Query: {
    clientOrganization: (_, { id }: QueryClientOrganizationArgs, context) => findOrganization(id, context),
    facilities(_, { organizationId, orderBy, first }: QueryFacilitiesArgs, context) {
      const facilities = getOrganizations(context)
        .filter(({ id }) => !organizationId || id === organizationId)
        .flatMap((organization) => organization.facilities);
      return toConnection(sort(facilities, orderBy, { name: ({ name }: Facility) => name }), { first });
    },
    invoiceApprovalSettings(_, { clientId }: QueryInvoiceApprovalSettingsArgs, context) {
      const organization = findOrganization(clientId, context);
      return organization && { strategy: organization.invoiceApprovalStrategy };
    },
  },
  ClientOrganizationNode: {
    can: (organization: Organization, { perform }: { perform: OrganizationCanActions }, { user }) =>
      canInOrganization(user, organization, perform),
  },
};
