import { Avatar } from '#/components/Avatar';
import { LinkText } from '#/components/LinkText';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { PhoneLink } from '#/components/PhoneLink';
import { Typography } from '#/components/Typography';
import { getFullName } from '#/session/getFullName';
import { useOrganization } from '#/session/OrganizationProvider';
import type { ClientUserCard_UserFragment } from '../../../details/userFragments.generated';

/** Shows a member of the organization and how to reach them. */
export function ClientUserCard({ user }: { user: ClientUserCard_UserFragment }) {
  const { client } = useOrganization();
  const membership = user.clientMemberships.find((membership) => membership.client.id === client?.id);
  const { email, profile } = user;
  return (
    <Row gap={16}>
      <Avatar user={user} size={40} />
      <Column flex={1} gap={4}>
        <Typography role="body">{getFullName(user)}</Typography>
        {membership && (
          <Typography role="body-small" color="subdued">
            {membership.roles.map(({ name }) => name).join(', ')}
          </Typography>
        )}
        {email && <LinkText link={`mailto:${email}`}>{email}</LinkText>}
        {profile?.phone && <PhoneLink phone={profile.phone} />}
      </Column>
    </Row>
  );
}
