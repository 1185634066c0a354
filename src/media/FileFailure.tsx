import { View } from 'react-native';
import { Button } from '#/components/Button';
import { Text } from '#/components/Text';
import { ExceptionViewStrings } from '#/strings/ExceptionViewStrings';
import { PdfErrorStrings } from '#/strings/PdfErrorStrings';

/** Tells the user that a file couldn't be loaded. Leave out `onRetry` if a retry can't help. */
export const FileFailure = ({ onRetry }: { onRetry?(): void }) => (
  <View style={{ padding: 24 }}>
    <Text textAlign="center">{PdfErrorStrings.genericActionError}</Text>
    {onRetry && (
      <Button kind="text" onPress={onRetry}>
        {ExceptionViewStrings.errorRetryButtonText}
      </Button>
    )}
  </View>
);
