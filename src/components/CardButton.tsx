import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { useScreenNameTracking } from '#/analytics/ScreenNameProvider';
import { generateTrackingId } from '#/analytics/useTrack';
import { useShadows } from '#/theme/shadows';
import { useTheme } from '#/theme/ThemeProvider';
import { LoadingSpinner } from './feedback/LoadingSpinner';
import { getTextOfNode } from './getTextOfNode';
import { Row } from './layout/Row';
import { Pressable } from './Pressable';
import { Text } from './Text';

type Props = {
  title?: string;
  sideText?: string;
  onPress?(): void;
  /** Dims the content and takes no presses; loading adds a spinner. */
  disabled?: boolean;
  loading?: boolean;
  /** Straddles the lower edge. */
  bottomComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
  trackingId?: string;
  /** What the report calls it; its texts where there is none. */
  trackingLabel?: string;
  children?: ReactNode;
} & Pick<
  ViewProps,
  | 'role'
  | 'aria-checked'
  | 'aria-label'
  | 'accessibilityHint'
  | 'accessibilityActions'
  | 'onAccessibilityAction'
>;

/** A raised card that can be pressed as a whole. */
export function CardButton({
  title,
  sideText,
  onPress,
  disabled = false,
  loading = false,
  bottomComponent,
  style,
  trackingId,
  children,
  trackingLabel = title || sideText || getTextOfNode(children),
  ...aria
}: Props) {
  const { surface } = useTheme().palette;
  const { makeShadow } = useShadows();
  const { currentScreenName } = useScreenNameTracking().screenContext;
  const isBlocked = disabled || loading;
  return (
    <Pressable
      {...aria}
      onPress={onPress}
      disabled={isBlocked}
      // Its id leaves out what kind of element it is.
      trackingId={trackingId ?? generateTrackingId(currentScreenName, trackingLabel)}
      trackingLabel={trackingLabel}
      style={[{ padding: 16, borderRadius: 8, backgroundColor: surface.default }, makeShadow(2), style]}
    >
      <View style={{ opacity: isBlocked ? 0.5 : 1 }}>
        {title ? (
          <Row alignItems="center" gap={8} marginBottom={16}>
            <Text fontSize={18} fontWeight="600">
              {title}
            </Text>
            {sideText ? (
              <Text fontSize={13} color="subdued">
                {sideText}
              </Text>
            ) : null}
          </Row>
        ) : null}
        {children}
      </View>
      {loading && (
        <View style={[StyleSheet.absoluteFill, { alignItems: 'center', justifyContent: 'center' }]}>
          <LoadingSpinner size="large" />
        </View>
      )}
      {bottomComponent != null && (
        <View style={{ position: 'absolute', left: 0, right: 0, bottom: -13, flexDirection: 'row' }}>
          {/* Gives way to what needs more than the rest of the width. */}
          <View style={{ flexBasis: '30%', flexShrink: 1 }} />
          <View style={{ maxWidth: '100%', flexShrink: 0 }}>{bottomComponent}</View>
        </View>
      )}
    </Pressable>
  );
}
