import { SafeAreaView } from 'react-native-safe-area-context';
import { Button } from '#/components/Button';
import { ExceptionView } from '#/components/feedback/ExceptionView';
import { useMe } from '#/session/MeProvider';
import { useSession } from '#/session/SessionProvider';
import { ProfileScreenStrings } from '#/strings/ProfileScreenStrings';
import { useTheme } from '#/theme/ThemeProvider';

/** For somebody who is signed in while the service can't be asked who they are. */
export function UnknownUserView() {
  const { palette } = useTheme();
  const { refetch } = useMe();
  const { clear } = useSession();
  return (
    <SafeAreaView style={{ flex: 1, padding: 24, backgroundColor: palette.background.default }}>
      <ExceptionView onRetryPressed={refetch} />
      <Button kind="text" onPress={clear}>
        {ProfileScreenStrings.logout}
      </Button>
    </SafeAreaView>
  );
}
