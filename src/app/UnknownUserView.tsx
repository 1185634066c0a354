import { SafeAreaView } from 'react-native-safe-area-context';
import { Button } from '#/components/Button';
import { ExceptionView } from '#/components/feedback/ExceptionView';
import { useMe } from '#/session/MeProvider';
import { useSession } from '#/session/SessionProvider';
import { ProfileScreenStrings } from '#/strings/ProfileScreenStrings';
import { useTheme } from '#/theme/ThemeProvider';

type Props = {
  /** After another attempt to read who it is, or a logout. */
  onChange?(): void;
};

/** For somebody who is signed in while the service can't be asked who they are, or says so with gaps. */
export function UnknownUserView({ onChange }: Props) {
  const { palette } = useTheme();
  const { refetch } = useMe();
  const { clear } = useSession();

  const retry = async () => {
    await refetch().catch(() => {});
    onChange?.();
  };
  const logOut = () => {
    clear();
    onChange?.();
  };
  return (
    <SafeAreaView style={{ flex: 1, padding: 24, backgroundColor: palette.background.default }}>
      <ExceptionView onRetryPressed={retry} />
      <Button kind="text" onPress={logOut}>
        {ProfileScreenStrings.logout}
      </Button>
    </SafeAreaView>
  );
}
