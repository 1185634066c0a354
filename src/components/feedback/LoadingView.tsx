import { View } from 'react-native';
import { useTheme } from '#/theme/ThemeProvider';
import { LoadingSpinner } from './LoadingSpinner';

/** For a screen or a stack that has nothing to render yet. */
export function LoadingView() {
  const { palette } = useTheme();
  return (
    <View
      style={{
        flex: 1,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: palette.background.default,
      }}
    >
      <LoadingSpinner size="large" />
    </View>
  );
}
