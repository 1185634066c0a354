import type { ReactNode, Ref } from 'react';
import {
  Text as PlatformText,
  type StyleProp,
  type TextInstance,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { getFontFamily } from '#/theme/getFontFamily';
import { useTheme } from '#/theme/ThemeProvider';
import type { TextColor } from '#/theme/theme';
import { TouchableText } from './TouchableText';

type Props = Pick<
  TextStyle,
  'fontStyle' | 'textAlign' | 'textAlignVertical' | 'textDecorationLine' | 'textTransform'
> &
  Pick<TextProps, 'numberOfLines' | 'ellipsizeMode' | 'accessibilityRole' | 'maxFontSizeMultiplier'> & {
    ref?: Ref<TextInstance>;
    id?: string;
    onPress?(): void;
    children?: ReactNode;
    color?: TextColor;
    fontSize?: number;
    /** Chooses the font: "500", "600", "700" or "bold". Anything else is regular. */
    fontWeight?: string;
    /** A multiple of the font size. */
    lineHeight?: number;
    /** Overrides the styles from the other props. */
    style?: StyleProp<TextStyle>;
  };

export type { Props as TextProps };

/** Renders every text of the app. For the usual sizes, use `Typography`. */
export function Text({
  ref,
  id,
  children,
  color,
  fontSize = 14,
  fontWeight,
  lineHeight = 1.2,
  fontStyle,
  textAlign,
  textAlignVertical,
  textDecorationLine,
  textTransform,
  numberOfLines,
  ellipsizeMode,
  onPress,
  accessibilityRole = onPress && 'link',
  maxFontSizeMultiplier,
  style,
}: Props) {
  const { palette } = useTheme();
  const BaseText = onPress ? TouchableText : PlatformText;
  return (
    <BaseText
      ref={ref}
      id={id}
      numberOfLines={numberOfLines}
      ellipsizeMode={ellipsizeMode}
      onPress={onPress}
      accessibilityRole={accessibilityRole}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      style={[
        {
          // In a row, a text wraps instead of pushing its neighbours out.
          flexShrink: 1,
          color: palette.text[color || 'default'],
          fontSize,
          lineHeight: fontSize * lineHeight,
          fontFamily: getFontFamily(fontWeight),
          fontStyle,
          textAlign,
          textAlignVertical,
          textDecorationLine,
          textTransform,
        },
        style,
      ]}
    >
      {children}
    </BaseText>
  );
}
