import { View } from 'react-native';
import { LoadingSpinner } from './LoadingSpinner';

/** A spinner for a section, or for a list that has no items yet. For the next page of a list, use `NextPageLoader`. */
export function LoadingCard() {
  return (
    <View style={{ width: '100%', marginTop: 16, alignItems: 'center' }}>
      <LoadingSpinner size="large" />
    </View>
  );
}
