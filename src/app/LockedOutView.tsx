import { Platform, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Button } from '#/components/Button';
import { IconWithCircle } from '#/components/IconWithCircle';
import { MobileLaunch } from '#/components/icons/MobileLaunch';
import { Spacer } from '#/components/Spacer';
import { Typography } from '#/components/Typography';
import { openLink } from '#/platform/openLink';
import { AppUpdateStrings } from '#/strings/AppUpdateStrings';
import { useTheme } from '#/theme/ThemeProvider';

type Props = { iosAppId: string; androidAppId: string };

const getStoreLink = ({ iosAppId, androidAppId }: Props) =>
  Platform.OS === 'android'
    ? `market://details?id=${androidAppId}`
    : `itms-apps://apps.apple.com/app/id${iosAppId}`;

/** Stands in place of the app when its version is too old. */
export function LockedOutView(props: Props) {
  const { palette } = useTheme();

  return (
    <SafeAreaView style={[styles.screen, { backgroundColor: palette.background.default }]}>
      <View style={styles.message}>
        <IconWithCircle Icon={MobileLaunch} color="decorative2" circleSize={110} iconSize={60} />
        <Spacer size={24} />
        <Typography role="heading1" textAlign="center">
          {AppUpdateStrings.update}
        </Typography>
        <Spacer size={8} />
        <Typography role="body" color="subdued" textAlign="center">
          {AppUpdateStrings.notice}
        </Typography>
      </View>
      <Button kind="filled" colorRole="primary" onPress={() => openLink(getStoreLink(props))}>
        {AppUpdateStrings.updateLabel}
      </Button>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: 24 },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
