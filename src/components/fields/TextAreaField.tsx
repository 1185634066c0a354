import {
  Animated,
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { TextInput } from '#/platform/TextInput';
import { getFontFamily } from '#/theme/getFontFamily';
import { useTheme } from '#/theme/ThemeProvider';
import { Field } from './Field';
import { FloatingLabel } from './FloatingLabel';
import { InputAccessory } from './InputAccessory';
import { type FloatingLabelInputProps, useFloatingLabelInput } from './useFloatingLabelInput';

type Props = FloatingLabelInputProps & {
  helperText?: string;
  style?: StyleProp<ViewStyle>;
  /** The height of the empty field. The field grows with its text. */
  numberOfLines?: number;
  autoFocus?: boolean;
  keyboardType?: KeyboardTypeOptions;
};

const lineHeight = 24;

/** A field for a text of several lines. */
export function TextAreaField({
  helperText,
  style,
  numberOfLines,
  autoFocus,
  keyboardType,
  ...props
}: Props) {
  const { surface, text } = useTheme().palette;
  const { label, editable = true } = props;
  const field = useFloatingLabelInput(props);

  return (
    <Field helperText={helperText} errorText={field.message} style={style}>
      <View style={[styles.box, { backgroundColor: surface.default }]}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.border, field.border]} />
        <TextInput
          {...field.input}
          multiline
          // iOS scrolls the screen to the line that the user types only if the field itself doesn't scroll.
          scrollEnabled={false}
          autoFocus={autoFocus}
          keyboardType={keyboardType}
          placeholderTextColor={text.subdued}
          style={[
            styles.input,
            {
              paddingTop: label ? field.labelHeight + 8 : 8,
              minHeight: numberOfLines && lineHeight * numberOfLines + field.labelHeight + 20,
              color: editable ? text.default : text.disabled,
            },
          ]}
        />
        {label ? (
          <FloatingLabel {...field.label} style={styles.label}>
            {label}
          </FloatingLabel>
        ) : null}
      </View>
      <InputAccessory nativeID={field.accessoryId} />
    </Field>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 62, borderRadius: 8, overflow: 'hidden' },
  border: { borderRadius: 8, pointerEvents: 'none' },
  label: { position: 'absolute', left: 16, right: 16 },
  input: {
    flexGrow: 1,
    paddingBottom: 8,
    paddingHorizontal: 16,
    backgroundColor: 'transparent',
    textAlignVertical: 'top',
    fontSize: 16,
    lineHeight,
    fontFamily: getFontFamily('400'),
  },
});
