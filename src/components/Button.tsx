import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ClickElementType } from '#/analytics/events';
import { useClickReport, useLegacyClickReport } from '#/analytics/useClickReport';
import { recording } from '#/platform/recording';
import { useTheme } from '#/theme/ThemeProvider';
import { LoadingSpinner } from './feedback/LoadingSpinner';
import type { Icon } from './icons/createIcon';
import { Text } from './Text';
import { Touchable } from './Touchable';
import { slopAround } from './touchArea';
import { useFlagAnimation } from './useFlagAnimation';

type Props = {
  kind?: 'filled' | 'outlined' | 'text';
  colorRole?: 'primary' | 'success' | 'critical';
  /** "small" makes the button as wide as its content. */
  width?: 'default' | 'small';
  fontSize?: 'default' | 'small';
  leadingIcon?: Icon;
  trailingIcon?: Icon;
  disabled?: boolean;
  /** A loading button can't be pressed. */
  loading?: boolean;
  /** While loading, a spinner takes the place of the leading icon. */
  showLoadingSpinner?: boolean;
  testID?: string;
  trackingId?: string;
  onPress?(): void;
  /** The label. */
  children: string;
};

const onRoles = { primary: 'onPrimary', success: 'onSuccess', critical: 'onCritical' } as const;
const verticalPadding = 12;

export function Button({
  kind = 'filled',
  colorRole,
  width,
  fontSize,
  leadingIcon: LeadingIcon,
  trailingIcon: TrailingIcon,
  disabled = false,
  loading = false,
  showLoadingSpinner = false,
  testID,
  trackingId,
  onPress,
  children: label,
}: Props) {
  const role = colorRole ?? 'primary';
  const { surface, border } = useTheme().palette;
  const reportLegacyClick = useLegacyClickReport();
  const reportClick = useClickReport();
  const [isHeld, setHeld] = useState(false);

  const isDisabled = disabled || loading;
  const isPressed = isHeld && !isDisabled;
  const progress = useFlagAnimation(isPressed, 100);

  const state = isDisabled ? (`${role}Disabled` as const) : isPressed ? (`${role}Pressed` as const) : role;
  const contentColor = kind === 'filled' ? onRoles[role] : state;
  const textSize = fontSize === 'small' ? 13 : 16;

  const press = () => {
    reportLegacyClick({ trackingId });
    reportClick({ trackingId, elementType: ClickElementType.BUTTON, link: null, label, option: null });
    onPress?.();
  };

  const [background, pressedBackground] =
    kind === 'filled'
      ? [isDisabled ? surface[`${role}Disabled`] : surface[role], surface[`${role}Pressed`]]
      : [undefined, surface[`${role}SubduedPressed`]];

  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={loading}
      testID={testID}
      disabled={isDisabled}
      hitSlop={slopAround(textSize + 2 * verticalPadding)}
      onPress={press}
      onPressIn={() => setHeld(true)}
      onPressOut={() => setHeld(false)}
      style={[styles.button, width === 'small' && styles.small, { backgroundColor: background }]}
      {...recording.attributes({ 'data-button-name': label })}
    >
      {/* Keep the animated opacity while the button is loading. Otherwise, it looks pressed afterwards. */}
      <Animated.View
        style={[StyleSheet.absoluteFill, { backgroundColor: pressedBackground, opacity: progress }]}
      />
      {kind === 'outlined' && (
        <View style={[StyleSheet.absoluteFill, styles.border, { borderColor: border[state] }]} />
      )}
      {loading && showLoadingSpinner ? (
        <View style={[styles.leading, styles.spinner]}>
          <LoadingSpinner color={kind === 'filled' ? 'onPrimary' : undefined} />
        </View>
      ) : (
        LeadingIcon && (
          <View style={styles.leading}>
            <LeadingIcon size={16} color={contentColor} />
          </View>
        )
      )}
      <Text
        fontSize={textSize}
        fontWeight="500"
        textAlign="center"
        color={contentColor}
        // With larger text, several buttons at the bottom of a page would cover too much of it.
        maxFontSizeMultiplier={1.5}
      >
        {label}
      </Text>
      {TrailingIcon && (
        <View style={styles.trailing}>
          <TrailingIcon size={16} color={contentColor} />
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'stretch',
    paddingVertical: verticalPadding,
    paddingHorizontal: 24,
    borderRadius: 8,
    overflow: 'hidden',
  },
  small: { alignSelf: 'flex-start' },
  border: { borderWidth: 1, borderRadius: 8 },
  leading: { marginRight: 8 },
  // The spinner is higher than the text, but must not make the button higher.
  spinner: { height: 16, justifyContent: 'center' },
  trailing: { marginLeft: 8 },
});
