import { format, pluralUnlessOne } from '#/strings/StringTable';
import type { DailyMenuList } from '../dailyMenuRoutes';
import { DailyMenuOverviewRow } from './DailyMenuOverviewRow';
import type { InformationRow } from './getInformationRows';
import { useCount } from './useCount';

type Props = { row: InformationRow; onShowDailyMenuScreen(list: DailyMenuList): void };

/** Leads to a list of the daily menu, and says below its title how long the list is. */
export function CountedOverviewRow({ row, onShowDailyMenuScreen }: Props) {
  const { route, icon, title, texts } = row;
  const { count, isOutdated } = useCount(row.count);
  return (
    <DailyMenuOverviewRow
      icon={icon}
      title={title}
      isOutdated={isOutdated}
      subtitle={count ? format(pluralUnlessOne(count, texts.one, texts.many), count) : texts.none}
      onClick={() => onShowDailyMenuScreen(route)}
    />
  );
}
