import { format, pluralUnlessOne } from '#/strings/StringTable';
import type { DailyMenuList } from '../dailyMenuRoutes';
import { DailyMenuOverviewRow } from './DailyMenuOverviewRow';
import type { InformationRow } from './getInformationRows';
import { useCount } from './useCount';

type Props = { row: InformationRow; onShowDailyMenuScreen(list: DailyMenuList): void };

/** Opens a list of the daily menu, and shows the number of its entries below the title. */
export function CountedOverviewRow({ row, onShowDailyMenuScreen }: Props) {
  const { route, icon, title, texts } = row;
  const { count, isOutdated } = useCount(row.count);
  const describe = () => {
    // A space keeps the height of the row until the number is known.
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
