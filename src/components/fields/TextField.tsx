import { type Ref, useState } from 'react';
import {
  Animated,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextInputInstance,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { TextInput } from '#/platform/TextInput';
import { getFontFamily } from '#/theme/getFontFamily';
import { useTheme } from '#/theme/ThemeProvider';
import type { Icon } from '../icons/createIcon';
import { Delete1 } from '../icons/Delete1';
import { TouchableOpacity } from '../Touchable';
import { Typography } from '../Typography';
import { slopAround } from '../touchArea';
import { Field } from './Field';
import { FloatingLabel } from './FloatingLabel';
import { InputAccessory } from './InputAccessory';
import { type FloatingLabelInputProps, useFloatingLabelInput } from './useFloatingLabelInput';

export type TextFieldProps = FloatingLabelInputProps &
  Omit<TextInputProps, keyof FloatingLabelInputProps | 'style' | 'multiline' | 'onChangeText'> & {
    helperText?: string;
    style?: StyleProp<ViewStyle>;
    Icon?: Icon;
    /** A fixed text before the value, such as "$". Hidden while the field shows only its label. */
    prefix?: string;
    showClearButton?: boolean;
    /** For moving the focus into the field. */
    inputRef?: Ref<TextInputInstance>;
  };

/** A field for one line of text. It passes all other props to React Native's `TextInput`. */
export function TextField({
  label,
  value,
  placeholder,
  editable = true,
  onChange,
  onFocus,
  onBlur,
  onValidationError,
  validators,
  error,
  helperText,
  style,
  Icon,
  prefix,
  showClearButton = false,
  inputRef,
  ...platformInput
}: TextFieldProps) {
  const { surface, text } = useTheme().palette;
  const field = useFloatingLabelInput({
    label,
    value,
    placeholder,
    editable,
    onChange,
    onFocus,
    onBlur,
    onValidationError,
    validators,
    error,
  });

  const iconColor = editable ? 'default' : 'disabled';
  const [prefixWidth, setPrefixWidth] = useState(0);
  const showsPrefix = Boolean(prefix) && field.isFloated;
  const left = Icon ? 56 : 16;
  const insets = {
    // A label of several lines, or in large letters, pushes the text further down.
    paddingTop: label ? Math.max((20 + field.labelHeight) / 2, field.labelHeight) : 0,
    paddingBottom: Platform.OS === 'ios' ? 8 : 0,
  };

  return (
    <Field helperText={helperText} errorText={field.message} style={style}>
      <View style={[styles.box, { backgroundColor: editable ? surface.default : surface.subdued }]}>
        {Icon && (
          <View style={styles.icon}>
            <Icon size={24} color={iconColor} />
          </View>
        )}
        <Animated.View style={[StyleSheet.absoluteFill, styles.border, field.border]} />
        {showsPrefix ? (
          <View
            onLayout={({ nativeEvent }) => setPrefixWidth(nativeEvent.layout.width)}
            style={[styles.prefix, insets, { left }]}
          >
            <Typography role="body">{prefix}</Typography>
          </View>
        ) : null}
        <TextInput
          ref={inputRef}
          {...field.input}
          placeholderTextColor={text.subdued}
          {...platformInput}
          style={[
            styles.input,
            insets,
            {
              minHeight: Math.max(60, 44 + field.labelHeight),
              // The icon and the prefix lie on top of the input, so that a touch on them also focuses it.
              paddingLeft: left + (showsPrefix ? prefixWidth : 0),
              color: editable ? text.default : text.disabled,
            },
          ]}
        />
        {label ? (
          <FloatingLabel {...field.label} style={[styles.label, { left }]}>
            {label}
          </FloatingLabel>
        ) : null}
        {showClearButton && value !== '' && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={`Clear ${label || placeholder || ''}`.trim()}
            disabled={!editable}
            hitSlop={slopAround(24)}
            onPress={() => onChange?.('')}
            style={styles.clear}
          >
            <Delete1 size={24} color={iconColor} />
          </TouchableOpacity>
        )}
      </View>
      <InputAccessory nativeID={field.accessoryId} />
    </Field>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', borderRadius: 8, overflow: 'hidden' },
  icon: { position: 'absolute', left: 16, pointerEvents: 'none' },
  border: { borderRadius: 8, pointerEvents: 'none' },
  prefix: { position: 'absolute', pointerEvents: 'none' },
  input: {
    flex: 1,
    // In a browser, an input has a fixed width by default.
    minWidth: 0,
    paddingRight: 16,
    backgroundColor: 'transparent',
    fontSize: 16,
    lineHeight: 24,
    fontFamily: getFontFamily('400'),
  },
  label: { position: 'absolute', right: 16 },
  clear: { marginRight: 16 },
});
