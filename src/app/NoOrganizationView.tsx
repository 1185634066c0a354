import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Button } from '#/components/Button';
import { Typography } from '#/components/Typography';
import { useSession } from '#/session/SessionProvider';
import { useTheme } from '#/theme/ThemeProvider';

/** For a user whom no organization has added yet. */
export function NoOrganizationView() {
  const { palette } = useTheme();
  const { clear } = useSession();

  return (
    <SafeAreaView style={[styles.screen, { backgroundColor: palette.background.default }]}>
      <Typography role="body" textAlign="center">
        You don't belong to an organization yet. Ask your administrator to add you.
      </Typography>
      <Button onPress={clear}>Log Out</Button>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', gap: 24, padding: 24 },
});
