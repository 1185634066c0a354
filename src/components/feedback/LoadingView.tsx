import { View } from 'react-native';
import { useTheme } from '#/theme/ThemeProvider';
import { LoadingSpinner } from './LoadingSpinner';

type Props = {
  /** For use in a screen's frame. Leaves out the background, so that nothing flashes when the content appears. */
  isFramed?: boolean;
};

/** A spinner for a screen or a navigator that has nothing to render yet. */
export function LoadingView({ isFramed = false }: Props) {
  const { palette } = useTheme();
  return (
    <View
      style={{
        flex: 1,
        // If a drawer is as high as its content, this keeps it from jumping when the content appears.
        minHeight: isFramed ? 190 : undefined,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: isFramed ? undefined : palette.background.default,
      }}
    >
      <LoadingSpinner size="large" />
    </View>
  );
}
