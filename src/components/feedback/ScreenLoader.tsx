import { StyleSheet, View } from 'react-native';
import { recording } from '#/platform/recording';
import { LoadingSpinner } from './LoadingSpinner';

/** A spinner in the middle of its parent, whose content stays visible. */
export function ScreenLoader() {
  return (
    <View
      {...recording.unmask}
      style={[
        StyleSheet.absoluteFill,
        { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
      ]}
    >
      <LoadingSpinner size="large" />
    </View>
  );
}
