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
  const describe = () => {
    // A blank keeps the row's height until there is an answer.
    if (count === undefined) return ' ';
    return count > 0 ? format(pluralUnlessOne(count, texts.one, texts.many), count) : texts.none;
  };
  return (
    <DailyMenuOverviewRow
      icon={icon}
      title={title}
      isOutdated={isOutdated}
      subtitle={describe()}
      onClick={() => onShowDailyMenuScreen(route)}
    />
  );
}
