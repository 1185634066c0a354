import { SafeAreaView } from 'react-native-safe-area-context';
import { Button } from '#/components/Button';
import { ExceptionView } from '#/components/feedback/ExceptionView';
import { useMe } from '#/session/MeProvider';
import { useSession } from '#/session/SessionProvider';
import { useSwitchUser } from '#/session/useSwitchUser';
import { HomeScreenStrings } from '#/strings/HomeScreenStrings';
import { ProfileScreenStrings } from '#/strings/ProfileScreenStrings';
import { useTheme } from '#/theme/ThemeProvider';

type Props = {
  /** Called when the user has tried again, has logged out or has switched to another user. */
  onChange?(): void;
};

/** Shown if the signed-in user can't be loaded, or if their record lacks necessary values. */
export function UnknownUserView({ onChange }: Props) {
  const { palette } = useTheme();
  const { refetch, isWithheld } = useMe();
  const { clear } = useSession();
  const switchUser = useSwitchUser();

  const retry = async () => {
    await refetch().catch(() => {});
    onChange?.();
  };
  const leave = (how: () => void) => () => {
    how();
    onChange?.();
  };
  return (
    <SafeAreaView style={{ flex: 1, padding: 24, backgroundColor: palette.background.default }}>
      <ExceptionView isMissing={isWithheld} onRetryPressed={retry} />
      {switchUser && (
        <Button kind="text" onPress={leave(switchUser)}>
          {HomeScreenStrings.switchUser}
        </Button>
      )}
      <Button kind="text" onPress={leave(clear)}>
        {ProfileScreenStrings.logout}
      </Button>
    </SafeAreaView>
  );
}
