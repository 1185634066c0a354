import { View } from 'react-native';
import { LoadingSpinner } from './LoadingSpinner';

/** For a section of a page, or a list that has nothing yet. The next page has `NextPageLoader`. */
export function LoadingCard() {
  return (
    <View style={{ width: '100%', marginTop: 16, alignItems: 'center' }}>
      <LoadingSpinner size="large" />
    </View>
  );
}
