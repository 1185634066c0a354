import { View } from 'react-native';
import { ExceptionViewStrings } from '#/strings/ExceptionViewStrings';
import { useTheme } from '#/theme/ThemeProvider';
import { Button } from './Button';
import { ErrorStateSVG } from './illustrations/ErrorStateSVG';
import { Spacer } from './Spacer';
import { Text } from './Text';

/** For a screen whose data could not be loaded. */
export function ExceptionView({ onRetryPressed }: { onRetryPressed?(): void }) {
  const { palette } = useTheme();
  return (
    <View
      style={{
        flex: 1,
        alignItems: 'center',
        justifyContent: 'center',
        padding: 24,
        backgroundColor: palette.surface.default,
      }}
    >
      <ErrorStateSVG />
      <Spacer size={8} />
      <Text fontSize={24} fontWeight="600" textAlign="center" accessibilityRole="header">
        {ExceptionViewStrings.errorTitle}
      </Text>
      <Spacer size={8} />
      <Text fontSize={18} color="subdued" textAlign="center">
        {ExceptionViewStrings.errorSubTitle}
      </Text>
      <Spacer size={32} />
      {onRetryPressed && (
        <Button kind="filled" colorRole="primary" onPress={onRetryPressed}>
          {ExceptionViewStrings.errorRetryButtonText}
        </Button>
      )}
    </View>
  );
}
