import { useState } from 'react';
import { Avatar } from '#/components/Avatar';
import { ExceptionView } from '#/components/feedback/ExceptionView';
import { ScreenLoader } from '#/components/feedback/ScreenLoader';
import { AlarmBell } from '#/components/icons/AlarmBell';
import { Buildings } from '#/components/icons/Buildings';
import { ComputerBugSearch } from '#/components/icons/ComputerBugSearch';
import { HeadphonesCustomerSupport } from '#/components/icons/HeadphonesCustomerSupport';
import { Pencil } from '#/components/icons/Pencil';
import { Phone } from '#/components/icons/Phone';
import { Shop1 } from '#/components/icons/Shop1';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { formatPhoneNumber } from '#/formatting/phone';
import { scriptUpdates } from '#/platform/scriptUpdates';
import { Screen, ScreenContent, ScreenScrollView } from '#/screen/Screen';
import { getFullName } from '#/session/getFullName';
import { isStaff } from '#/session/isStaff';
import { type Me, useLocale, useMe } from '#/session/MeProvider';
import { useOrganization } from '#/session/OrganizationProvider';
import { appVersion } from '#/settings';
import { ProfileScreenStrings } from '#/strings/ProfileScreenStrings';
import { useTheme } from '#/theme/ThemeProvider';
import { LogoutButton } from './LogoutButton';
import { OrganizationSelector } from './OrganizationSelector';
import { ProfileRowItem } from './ProfileRowItem';

type Props = {
  onShowFacilities(): void;
  onShowEdit(): void;
  onShowSupport(): void;
  onShowDebug(): void;
  onShowNotification(): void;
};

export function ProfileScreen(props: Props) {
  const { me, loading } = useMe();
  return (
    <Screen navigationType="dismiss">
      {me ? (
        <Profile me={me} {...props} />
      ) : loading ? (
        <ScreenLoader />
      ) : (
        <>
          <ExceptionView />
          <LogoutButton />
        </>
      )}
    </Screen>
  );
}

function Profile({
  me,
  onShowFacilities,
  onShowEdit,
  onShowSupport,
  onShowDebug,
  onShowNotification,
}: Props & { me: Me }) {
  const { realMe } = useMe();
  const mayDebug = isStaff(me.email) || isStaff(realMe?.email);
  const rows = [
    { title: ProfileScreenStrings.facilities, Icon: Shop1, onPress: onShowFacilities },
    { title: ProfileScreenStrings.edit, Icon: Pencil, onPress: onShowEdit },
    { title: ProfileScreenStrings.support, Icon: HeadphonesCustomerSupport, onPress: onShowSupport },
    { title: ProfileScreenStrings.notification, Icon: AlarmBell, onPress: onShowNotification },
    ...(mayDebug
      ? [{ title: ProfileScreenStrings.debug, Icon: ComputerBugSearch, onPress: onShowDebug }]
      : []),
  ];

  return (
    <ScreenScrollView>
      <ScreenContent gap={24}>
        <Column alignItems="center" gap={8}>
          <Avatar user={me} size={72} />
          <Typography role="heading1" textAlign="center" accessibilityRole="header">
            {getFullName(me)}
          </Typography>
          {me.profile?.phone ? <PhonePill phone={me.profile.phone} /> : null}
        </Column>
        <OrganizationRow organizations={me.clientMemberships.map(({ client }) => client)} />
        <Column>
          {rows.map((row, index) => (
            <ProfileRowItem key={row.title} {...row} index={index} length={rows.length} />
          ))}
        </Column>
        <Typography role="label-small" color="subdued">
          {`${ProfileScreenStrings.version}: ${appVersion}${scriptUpdates.installedLabel() ?? ''}`}
        </Typography>
        <LogoutButton />
      </ScreenContent>
    </ScreenScrollView>
  );
}

function PhonePill({ phone }: { phone: string }) {
  const { border } = useTheme().palette;
  const locale = useLocale();
  return (
    <Row
      alignItems="center"
      gap={4}
      paddingVertical={4}
      paddingHorizontal={8}
      borderWidth={1}
      borderColor={border.subdued}
      borderRadius={16}
    >
      <Phone size={12} color="subdued" />
      <Typography role="label-small" color="subdued">
        {formatPhoneNumber(phone, locale)}
      </Typography>
    </Row>
  );
}

/** Shows the chosen organization, and lets the user choose another. */
function OrganizationRow({ organizations }: { organizations: { id: string; name: string }[] }) {
  const { client, setClient } = useOrganization();
  const [open, setOpen] = useState(false);
  return (
    <>
      <ProfileRowItem
        title={client?.name ?? ''}
        index={0}
        length={1}
        Icon={Buildings}
        onPress={() => setOpen(true)}
        showChevron={organizations.length > 1}
      />
      {client && (
        <OrganizationSelector
          organizations={organizations}
          open={open}
          selectedOrganization={client}
          setOrganization={({ id }) => {
            setClient(id);
            setOpen(false);
          }}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  );
}
