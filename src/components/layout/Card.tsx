import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTheme } from '#/theme/ThemeProvider';
import { Text } from '../Text';
import { Typography } from '../Typography';
import { Column } from './Column';
import { Row } from './Row';
import { Spacer } from './Spacer';

type Props = {
  title?: string;
  /** Shown below the title. Without a title, neither `caption` nor `sideText` is shown. */
  caption?: string;
  sideText?: string;
  noPadding?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A rounded block of a screen's content, with an optional heading. */
export function Card({ title, caption, sideText, noPadding = false, style, children }: Props) {
  const { palette } = useTheme();
  return (
    <View
      style={[
        {
          borderRadius: 8,
          backgroundColor: palette.surface.default,
          padding: noPadding ? 0 : 16,
          gap: 16,
          overflow: 'hidden',
        },
        style,
      ]}
    >
      {title ? (
        <Column gap={4}>
          <Row alignItems="center">
            <Typography role="heading3" accessibilityRole="header">
              {title}
            </Typography>
            {sideText ? (
              <>
                <Spacer size={8} orientation="row" />
                <Text fontSize={13} color="subdued">
                  {sideText}
                </Text>
              </>
            ) : null}
          </Row>
          {caption ? (
            <Typography role="body-small" color="subdued">
              {caption}
            </Typography>
          ) : null}
        </Column>
      ) : null}
      {children}
    </View>
  );
}
