import { View } from 'react-native';
import { LoadingSpinner } from './LoadingSpinner';

/** For the next page of a list, or one section of a page. */
export function LoadingCard() {
  return (
    <View style={{ width: '100%', marginTop: 16, alignItems: 'center' }}>
      <LoadingSpinner size="large" />
    </View>
  );
}
