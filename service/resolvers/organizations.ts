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

const getOrganizations = ({ user }: Context) => user.clientMemberships.map(({ client }) => client);

const findOrganization = (id: string, context: Context) =>
  getOrganizations(context).find((organization) => organization.id === id);

export const organizationResolvers: Resolvers = {
  Query: {
    clientOrganization: (_, { id }: QueryClientOrganizationArgs, context) => findOrganization(id, context),
    facilities(_, { organizationId, orderBy }: QueryFacilitiesArgs, context) {
      const facilities = getOrganizations(context)
        .filter(({ id }) => !organizationId || id === organizationId)
        .flatMap((organization) => organization.facilities);
      return toConnection(sort(facilities, orderBy, { name: ({ name }: Facility) => name }));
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
