import { format, pluralUnlessOne } from '#/strings/StringTable';
import { DailyMenuOverviewRow } from './DailyMenuOverviewRow';
import type { InformationRow } from './getInformationRows';
import { useCount } from './useCount';

type Props = { row: InformationRow; onShowDailyMenuScreen(route: string): void };

/** Leads to a list of the daily menu, and says below its title how long the list is. */
export function CountedOverviewRow({ row, onShowDailyMenuScreen }: Props) {
  const { route, icon, title, texts } = row;
  const count = useCount(row.count);
  return (
    <DailyMenuOverviewRow
      icon={icon}
      title={title}
      subtitle={count ? format(pluralUnlessOne(count, texts.one, texts.many), count) : texts.none}
      onClick={() => onShowDailyMenuScreen(route)}
    />
  );
}
