import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { formatPhoneNumber } from '#/formatting/phone';
import { useLocale, useMe } from '#/session/MeProvider';
import type { ContactUser } from './createPointOfContact';
import { getContactName } from './getContactName';

type Props = {
  submittedById: string | null | undefined;
  user: ContactUser;
};

/** Shows a member's name, phone number and email address. */
export function PointOfContactProfile({ submittedById, user }: Props) {
  const { me } = useMe();
  const locale = useLocale();
  const details = [formatPhoneNumber(user.profile?.phone, locale), user.email];

  return (
    <Column gap={4}>
      <Typography role="body">{getContactName(user, me, submittedById)}</Typography>
      <Column>
        {details.map(
          (detail) =>
            detail && (
              <Typography key={detail} role="body-small" color="subdued">
                {detail}
              </Typography>
            ),
        )}
      </Column>
    </Column>
  );
}
