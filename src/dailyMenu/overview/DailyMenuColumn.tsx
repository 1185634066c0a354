import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CountBadge } from '#/components/CountBadge';
import { Card } from '#/components/layout/Card';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';

type Props = {
  title: string;
  /** The number of entries in all lists of the group. */
  total?: number;
  /** The rows. Each of them draws a line above itself. */
  children: ReactNode;
};

/** A group of rows on the home screen, with a title. */
export const DailyMenuColumn = ({ title, total = 0, children }: Props) => (
  <Column gap={16}>
    <Row alignItems="center" gap={8}>
      {total > 0 && <CountBadge count={total} />}
      <Typography role="heading3" accessibilityRole="header">
        {title}
      </Typography>
    </Row>
    <Card noPadding>
      {/* The margin hides the line above the first row, whichever row this is. */}
      <View style={{ marginTop: -1 }}>{children}</View>
    </Card>
  </Column>
);
