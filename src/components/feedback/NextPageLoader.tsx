import { StyleSheet, View } from 'react-native';
import { ExceptionViewStrings } from '#/strings/ExceptionViewStrings';
import { Button } from '../Button';
import { LoadingSpinner } from './LoadingSpinner';

type Props = {
  loading: boolean;
  /** Given while the next page is missing, because it failed. */
  onRetry?(): void;
};

/**
 * Follows a list that has more pages. It takes its space even when nothing loads: a list that changes its
 * height asks for the next page, and after a failed one would ask without end.
 */
export const NextPageLoader = ({ loading, onRetry }: Props) => (
  <View style={styles.frame}>
    {loading && <LoadingSpinner />}
    {onRetry && (
      <Button kind="text" width="small" onPress={() => onRetry()}>
        {ExceptionViewStrings.errorRetryButtonText}
      </Button>
    )}
  </View>
);

const styles = StyleSheet.create({
  frame: { height: 52, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
