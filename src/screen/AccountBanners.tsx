import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '#/components/Text';
import { Typography } from '#/components/Typography';
import { ClientOrganizationStatus } from '#/graphql/schema.generated';
import { useMe } from '#/session/MeProvider';
import { useOrganization } from '#/session/OrganizationProvider';
import { useSession } from '#/session/SessionProvider';
import { useSwitchUser } from '#/session/useSwitchUser';
import { HomeScreenStrings } from '#/strings/HomeScreenStrings';
import { format } from '#/strings/StringTable';
import { useTheme } from '#/theme/ThemeProvider';

/** Limits the text size in the banners. On a small phone, a field still has to fit between them and the keyboard. */
const largestText = 1.25;

/** Returns which of the banners a screen shows. */
export function useAccountState() {
  const { me, realMe } = useMe();
  const { client } = useOrganization();
  const { session } = useSession();

  const membership = me?.clientMemberships.find((membership) => membership.client.id === client?.id);
  const isImpersonating = Boolean(session?.impersonatedId);
  return {
    isSuspended: membership?.client.clientStatus === ClientOrganizationStatus.Suspended,
    isImpersonating,
    showsImpersonation: isImpersonating && me !== null && realMe !== null,
  };
}

/** Tells the user above each screen that the account is suspended, or that it belongs to somebody else. */
export function AccountBanners() {
  const { isSuspended, showsImpersonation } = useAccountState();
  return (
    <>
      {isSuspended && <SuspendedBanner />}
      {showsImpersonation && <ImpersonationBanner />}
    </>
  );
}

function SuspendedBanner() {
  const { palette } = useTheme();
  return (
    <Banner color={palette.surface.critical}>
      <Typography
        role="body-small-bold"
        color="onCritical"
        textAlign="center"
        maxFontSizeMultiplier={largestText}
      >
        {HomeScreenStrings.suspendedTitle}
      </Typography>
    </Banner>
  );
}

function ImpersonationBanner() {
  const { palette } = useTheme();
  const { me, realMe } = useMe();
  const switchUser = useSwitchUser();
  return (
    <Banner color={palette.surface.decorative3}>
      <Typography
        role="body-small-bold"
        color="onDecorative3"
        textAlign="center"
        maxFontSizeMultiplier={largestText}
      >
        {format(HomeScreenStrings.impersonation, realMe?.email ?? '', me?.email ?? '')}
        {/* The non-breaking spaces keep the parentheses on the same line as the link. */}
        {' (\u00a0'}
        <Text
          fontSize={14}
          lineHeight={24 / 14}
          fontWeight="bold"
          textDecorationLine="underline"
          color="onDecorative3"
          onPress={switchUser}
        >
          {HomeScreenStrings.switchUser}
        </Text>
        {'\u00a0)'}
      </Typography>
    </Banner>
  );
}

function Banner({ color, children }: { color: string; children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ backgroundColor: color, paddingTop: top }}>
      <View style={{ paddingVertical: 16, paddingHorizontal: 8 }}>{children}</View>
    </View>
  );
}
