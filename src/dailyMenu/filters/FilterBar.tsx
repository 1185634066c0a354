import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { FilterPill } from './FilterPill';
import { FiltersButton } from './FiltersButton';

type AppliedFilter = { title: string; onRemove(): void };

type Props = {
  onShowFilters(): void;
  /** Entries that are false are filters not in force. */
  filters: readonly (AppliedFilter | false)[];
};

/** The way to a list's filters, and those in force beside it. */
export function FilterBar({ onShowFilters, filters }: Props) {
  const scrollViewRef = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={scrollViewRef}
      horizontal
      // No higher than its pills, also beside something that leaves room.
      style={{ flexGrow: 0 }}
      alwaysBounceHorizontal={false}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{ gap: 8, paddingHorizontal: 24, paddingVertical: 8 }}
    >
      <FiltersButton onClick={onShowFilters} />
      {filters.map(
        (filter) =>
          filter && (
            <FilterPill
              key={filter.title}
              title={filter.title}
              onRemove={() => {
                filter.onRemove();
                scrollViewRef.current?.scrollTo({ x: 0, y: 0, animated: false });
              }}
            />
          ),
      )}
    </ScrollView>
  );
}
