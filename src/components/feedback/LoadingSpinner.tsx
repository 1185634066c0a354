import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { useColor } from '#/theme/ThemeProvider';
import type { IconColor } from '#/theme/theme';

type Props = Omit<ActivityIndicatorProps, 'color'> & { color?: IconColor };

export function LoadingSpinner({ color = 'subdued', ...indicator }: Props) {
  return <ActivityIndicator accessibilityLabel="Loading" {...indicator} color={useColor(color)} />;
}
