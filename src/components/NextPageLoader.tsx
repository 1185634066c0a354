import { View } from 'react-native';
import { LoadingSpinner } from './LoadingSpinner';

/**
 * Follows a list that has more pages. It takes its space even when nothing loads: a list that changes its
 * height asks for the next page, and after a failed one would ask without end.
 */
export const NextPageLoader = ({ loading }: { loading: boolean }) => (
  <View style={{ height: 52, paddingTop: 16, alignItems: 'center' }}>{loading && <LoadingSpinner />}</View>
);
