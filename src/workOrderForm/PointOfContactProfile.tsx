import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { formatPhoneNumber } from '#/formatting/phone';
import { useLocale, useMe } from '#/session/MeProvider';
import type { ContactUser } from './createPointOfContact';
import { getContactName } from './getContactName';

type Props = {
  submittedById: string | null | undefined;
  /** A member of the organization; for anybody else there is a name and a number. */
  user?: ContactUser | null;
  fullName?: string;
  phoneNumber?: string;
};

/** A contact's name, and where to reach them. */
export function PointOfContactProfile({ submittedById, user, fullName = '', phoneNumber = '' }: Props) {
  const { me } = useMe();
  const locale = useLocale();
  const name = user ? getContactName(user, me, submittedById) : fullName;
  const details = user
    ? [formatPhoneNumber(user.profile?.phone, locale), user.email]
    : [formatPhoneNumber(phoneNumber, locale)];

  return (
    <Column gap={4}>
      <Typography role="body">{name}</Typography>
      {details.map(
        (detail) =>
          detail && (
            <Typography key={detail} role="body-small" color="subdued">
              {detail}
            </Typography>
          ),
      )}
    </Column>
  );
}
