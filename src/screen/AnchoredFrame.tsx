import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useToastOffset } from '#/components/feedback/ToastProvider';
import { useBottomPadding } from '#/components/layout/useBottomPadding';
import { useShadows } from '#/theme/shadows';
import { useTheme } from '#/theme/ThemeProvider';

type Props = {
  /** Whether the frame has a background and a shadow. */
  filled?: boolean;
  children?: ReactNode;
};

/** Keeps buttons at the bottom of the screen. Toasts appear above them. */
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
