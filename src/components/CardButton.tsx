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
  /** Dims the content and ignores presses. `loading` does the same, and shows a spinner. */
  disabled?: boolean;
  loading?: boolean;
  /** Lies across the card's lower edge. */
  bottomComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
  trackingId?: string;
  /** The card's name in analytics events. By default, its texts. */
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
      // A card's default id ends with "element" instead of the kind of element.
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
        <View style={styles.bottom}>
          {/* This spacer shrinks if `bottomComponent` needs more width. */}
          <View style={{ flexBasis: '30%', flexShrink: 1 }} />
          <View style={styles.bottomComponent}>{bottomComponent}</View>
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bottom: { flexDirection: 'row', alignItems: 'flex-end', marginHorizontal: -16 },
  // A chip is 27 points high, so it takes no room in the card. With larger text, it makes the card higher, because it
  // would cover the content otherwise.
  bottomComponent: { maxWidth: '100%', flexShrink: 0, marginTop: -27, top: 28 },
});
