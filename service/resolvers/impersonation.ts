import type {
  QueryClientOrganizationMembersArgs,
  QueryClientOrganizationsArgs,
} from '#/graphql/schema.generated';
import { sort, toConnection } from '../connections';
import type { Context, Resolvers } from '../context';
import type { Organization } from '../data/organizations';
import type { User } from '../data/users';
import { isAsWanted } from '../filters';
import { getOrganizations } from './organizations';

const holds = (text: string, query: string | null | undefined): boolean =>
  text.toLowerCase().includes((query ?? '').trim().toLowerCase());

const getCode = ({ trackingId }: Organization): string => `FORG${trackingId}`;

const getName = ({ firstName, lastName }: User): string => `${firstName} ${lastName}`;

const getMembers = ({ records }: Context, organization: Organization) =>
  records.users.flatMap(({ clientMemberships }) =>
    clientMemberships.filter(({ client }) => client === organization),
  );

export const impersonationResolvers: Resolvers = {
  Query: {
    clientOrganizations(_, { query, orderBy, first }: QueryClientOrganizationsArgs, context) {
      const found = getOrganizations(context).filter((organization) =>
        holds(`${organization.name} ${getCode(organization)}`, query),
      );
      return toConnection(sort(found, orderBy, { id: ({ id }) => id }), { first });
    },
    clientOrganizationMembers(_, args: QueryClientOrganizationMembersArgs, context) {
      const { organizationId, facilityIds, query, orderBy, first } = args;
      const found = getOrganizations(context)
        .filter(({ id }) => isAsWanted(organizationId, id))
        .flatMap((organization) => getMembers(context, organization))
        .filter(
          ({ facilities }) => !facilityIds?.length || facilities.some(({ id }) => facilityIds.includes(id)),
        )
        .filter(({ user }) => holds(getName(user), query));
      return toConnection(sort(found, orderBy, { name: ({ user }) => getName(user) }), { first });
    },
  },
  ClientOrganizationNode: {
    code: getCode,
    owner: (organization, _, context) =>
      getMembers(context, organization).find(({ roles }) =>
        roles.some(({ name }) => name === 'Administrator'),
      )?.user,
  },
};
