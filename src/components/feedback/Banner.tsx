import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from '#/theme/ThemeProvider';
import { Column } from '../layout/Column';
import { Row } from '../layout/Row';
import { Typography } from '../Typography';

type Props = { title: string; subtitle: string; style?: StyleProp<ViewStyle>; children?: ReactNode };

/** A strip with two lines of text, and its children at the right end. */
export function Banner({ title, subtitle, style, children }: Props) {
  const { palette } = useTheme();
  return (
    <Row
      style={[
        {
          alignItems: 'center',
          columnGap: 16,
          paddingVertical: 16,
          paddingHorizontal: 24,
          backgroundColor: palette.background.default,
        },
        style,
      ]}
    >
      <Column flex={1} gap={4}>
        <Typography role="body-small-bold">{title}</Typography>
        <Typography role="body-small" color="subdued">
          {subtitle}
        </Typography>
      </Column>
      {children}
    </Row>
  );
}
