import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CountBadge } from '#/components/CountBadge';
import { Card } from '#/components/layout/Card';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { outdated } from './OverviewRowFrame';

type Props = {
  title: string;
  /** How many entries its lists hold together. */
  total?: number;
  isTotalOutdated?: boolean;
  /** Rows, each with a line above itself. */
  children: ReactNode;
};

/** A titled group of the overview's rows. */
export const DailyMenuColumn = ({ title, total = 0, isTotalOutdated = false, children }: Props) => (
  <Column gap={16}>
    <Row alignItems="center" gap={8}>
      {total > 0 && (
        <View style={isTotalOutdated && outdated}>
          <CountBadge count={total} />
        </View>
      )}
      <Typography role="heading3" accessibilityRole="header">
        {title}
      </Typography>
    </Row>
    <Card noPadding>
      {/* The first row's line lies outside the card, whichever row is the first to show. */}
      <View style={{ marginTop: -1 }}>{children}</View>
    </Card>
  </Column>
);
