import { useEffect } from 'react';
import { View } from 'react-native';
import { CountBadge } from '#/components/CountBadge';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import type { ActionRow } from './getActionRows';
import { OverviewRowFrame, outdated } from './OverviewRowFrame';
import { type Count, useCount } from './useCount';

type Props = {
  row: ActionRow;
  onClick(): void;
  /** Called whenever the count changes. */
  onCount(count: Count): void;
};

/** Opens a list of the daily menu whose entries wait for the user. */
export function DailyMenuOverviewQueryRow({ row, onClick, onCount }: Props) {
  const { count, isOutdated, isSettled } = useCount(row.count);

  useEffect(() => onCount({ count, isOutdated, isSettled }), [count, isOutdated, isSettled]);

  if (!row.isShown || (row.hideIfEmpty && !count)) return null;
  return (
    <OverviewRowFrame title={row.title} onClick={onClick}>
      <View style={isOutdated && outdated}>
        <CountBadge count={count} color={count ? 'criticalSubdued' : 'subdued'} />
      </View>
      <Column flex={1}>
        <Typography role="body-bold">{row.title}</Typography>
      </Column>
    </OverviewRowFrame>
  );
}
