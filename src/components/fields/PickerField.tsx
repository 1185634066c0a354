import { type ReactNode, useState } from 'react';
import { AnalyticsEventName, ClickElementType } from '#/analytics/events';
import { useTrack } from '#/analytics/useTrack';
import { DrawerListItem } from '../drawers/DrawerListItem';
import { OtherRow } from '../drawers/OtherRow';
import { SearchDrawer } from '../drawers/SearchDrawer';
import type { Icon } from '../icons/createIcon';
import { Field } from './Field';
import { SelectorTrigger } from './SelectorTrigger';
import { searchItems } from './searchItems';

type Row = { label: string; description?: ReactNode; Icon?: Icon; disabled?: boolean };

/** What follows a press on a row: the caller is told, the click is reported, the drawer closes. */
type Step = 'choose' | 'report' | 'close';

type Props<Item> = {
  /** Also names the field in the report of a choice. */
  label?: string;
  valueText?: ReactNode;
  Icon?: Icon;
  helperText?: string;
  disabled?: boolean;

  title: string;
  description?: string;
  searchPlaceholder?: string;
  /** Missing until they are loaded. */
  items: readonly Item[] | null | undefined;
  loading?: boolean;
  onRetry?(): unknown;
  getRow(item: Item): Row;
  /** The texts of an item that are searched. Without them the service searches, for what `onSearch` is given. */
  getSearchTexts?(item: Item): readonly (string | null | undefined)[];
  onSearch?(text: string): void;
  /** Each opening begins with an empty search. */
  opensAnew?: boolean;

  chosenId?: string | null;
  /** What a press on the chosen row does: choose it once more, or let go of the value (`onChooseNone`). */
  onPressMarked?: 'choose' | 'clear';
  /** The drawer stays open until a returned promise is fulfilled. */
  onChoose(item: NoInfer<Item>): unknown;
  /**
   * Ends the list with a row for what isn't in it, or stays below the list where that is long. Without a handler
   * of its own it lets go of the value.
   */
  otherRow?: { text: string; option?: string; isPinned?: boolean; onChoose?(): unknown };
  onChooseNone?(): unknown;

  trackingId: string;
  /** What a report calls the field; its label where there is none. */
  reportedLabel?: string;
  /** What a report says of the item: its `option`, the row's label where there is none, and its ids. */
  getReport?(item: Item): Record<string, unknown>;
  steps?: readonly [Step, Step, Step];
};

/** A field for one item of a long list, which opens in a drawer and can be searched. */
export function PickerField<Item extends { id: string }>({
  label = '',
  valueText,
  Icon,
  helperText,
  disabled,
  title,
  description,
  searchPlaceholder,
  items,
  loading,
  onRetry,
  getRow,
  getSearchTexts,
  onSearch,
  opensAnew = false,
  chosenId = null,
  onPressMarked = 'choose',
  onChoose,
  otherRow,
  onChooseNone,
  trackingId,
  reportedLabel = label,
  getReport,
  steps = ['choose', 'report', 'close'],
}: Props<Item>) {
  const track = useTrack();
  const [isOpen, setOpen] = useState(false);
  const [searchText, setSearchText] = useState('');

  const search = (text: string) => {
    setSearchText(text);
    onSearch?.(text);
  };

  const open = () => {
    if (opensAnew) search('');
    setOpen(true);
  };

  const choose = async (run: () => unknown, report: Record<string, unknown> | null) => {
    const actions: Record<Step, () => unknown> = {
      choose: run,
      report: () =>
        report &&
        track(AnalyticsEventName.ELEMENT_CLICKED, {
          trackingId,
          elementType: ClickElementType.DROPDOWN_OPTION,
          link: null,
          label: reportedLabel,
          ...report,
        }),
      close: () => setOpen(false),
    };
    for (const step of steps) {
      const result = actions[step]();
      if (result instanceof Promise) await result;
    }
  };

  const press = (item: Item) => {
    if (item.id === chosenId && onPressMarked === 'clear') return choose(() => onChooseNone?.(), null);
    return choose(() => onChoose(item), { option: getRow(item).label, ...getReport?.(item) });
  };

  const pressOther = ({ text, option = text, onChoose = onChooseNone }: NonNullable<typeof otherRow>) =>
    choose(() => onChoose?.(), { option });

  const other = otherRow && <OtherRow text={otherRow.text} onPress={() => pressOther(otherRow)} />;

  return (
    <Field helperText={helperText}>
      <SelectorTrigger label={label} valueText={valueText} Icon={Icon} disabled={disabled} onPress={open} />
      <SearchDrawer
        visible={isOpen}
        title={title}
        description={description}
        searchText={searchText}
        onSearch={search}
        searchPlaceholder={searchPlaceholder}
        items={items && getSearchTexts ? searchItems(items, searchText, getSearchTexts) : items}
        getKey={({ id }) => id}
        loading={loading}
        onRetry={onRetry}
        renderItem={(item) => (
          <DrawerListItem {...getRow(item)} isSelected={item.id === chosenId} onPress={() => press(item)} />
        )}
        lastRow={otherRow?.isPinned ? undefined : other}
        pinnedRow={otherRow?.isPinned ? other : null}
        onDismiss={() => setOpen(false)}
      />
    </Field>
  );
}
