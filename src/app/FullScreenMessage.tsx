import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Button } from '#/components/Button';
import { IconWithCircle } from '#/components/IconWithCircle';
import type { Icon } from '#/components/icons/createIcon';
import { Spacer } from '#/components/layout/Spacer';
import { Typography } from '#/components/Typography';
import { useTheme } from '#/theme/ThemeProvider';

type Props = { Icon: Icon; title: string; description: string; buttonLabel: string; onPress(): void };

/** Replaces the whole app with a message and a single button. The message scrolls if the text is large. */
export function FullScreenMessage({ Icon, title, description, buttonLabel, onPress }: Props) {
  const { palette } = useTheme();
  return (
    <SafeAreaView style={[styles.screen, { backgroundColor: palette.background.default }]}>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.message}>
        <IconWithCircle Icon={Icon} color="decorative2" circleSize={110} iconSize={60} />
        <Spacer size={24} />
        <Typography role="heading1" textAlign="center" accessibilityRole="header">
          {title}
        </Typography>
        <Spacer size={8} />
        <Typography role="body" color="subdued" textAlign="center">
          {description}
        </Typography>
      </ScrollView>
      <Button onPress={onPress}>{buttonLabel}</Button>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: 24 },
  message: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
