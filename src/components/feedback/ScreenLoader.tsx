import { StyleSheet, View } from 'react-native';
import { recording } from '#/platform/recording';
import { LoadingSpinner } from './LoadingSpinner';

/** For a framed screen whose content is loading: it lies over its parent, which stays visible. */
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
