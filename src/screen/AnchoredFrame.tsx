import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useToastOffset } from '#/components/feedback/ToastProvider';
import { useBottomPadding } from '#/components/layout/useBottomPadding';
import { useShadows } from '#/theme/shadows';
import { useTheme } from '#/theme/ThemeProvider';

type Props = {
  /** A raised surface; otherwise only the space. */
  filled?: boolean;
  children?: ReactNode;
};

/** Holds the buttons that stay at the bottom of a screen. Toasts show above it. */
export function AnchoredFrame({ filled = true, children }: Props) {
  const { palette } = useTheme();
  const { makeShadow } = useShadows();
  const bottomPadding = useBottomPadding();
  const [height, setHeight] = useState(0);
  useToastOffset(height);

  return (
    <View
      onLayout={(event) => setHeight(event.nativeEvent.layout.height)}
      style={[
        { padding: 24, paddingBottom: bottomPadding },
        filled && {
          borderTopLeftRadius: 8,
          borderTopRightRadius: 8,
          backgroundColor: palette.surface.default,
          ...makeShadow(24),
        },
      ]}
    >
      {children}
    </View>
  );
}
