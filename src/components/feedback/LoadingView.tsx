import { View } from 'react-native';
import { useTheme } from '#/theme/ThemeProvider';
import { LoadingSpinner } from './LoadingSpinner';

type Props = {
  /** Stands inside a screen's frame, whose colour shows through: nothing flashes when the content comes. */
  isFramed?: boolean;
};

/** For a screen or a stack that has nothing to render yet. */
export function LoadingView({ isFramed = false }: Props) {
  const { palette } = useTheme();
  return (
    <View
      style={{
        flex: 1,
        // A drawer may be as high as its content: it should hardly move when that comes.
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
