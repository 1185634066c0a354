import { useRef } from 'react';
import { ScrollView, type ScrollViewInstance } from 'react-native';
import { FilterPill } from './FilterPill';
import { FiltersButton } from './FiltersButton';

type AppliedFilter = { title: string; onRemove(): void };

type Props = {
  onShowFilters(): void;
  /** If an entry is `false`, this filter isn't applied. */
  filters: readonly (AppliedFilter | false)[];
};

/** Shows a button that opens the filters, and a pill for each applied filter. */
export function FilterBar({ onShowFilters, filters }: Props) {
  const scrollViewRef = useRef<ScrollViewInstance>(null);
  return (
    <ScrollView
      ref={scrollViewRef}
      horizontal
      // On iPhones, a tap on the time scrolls a page to its top only if no other scroll view reacts to it.
      scrollsToTop={false}
      // Without this, the bar would grow if there is free space below it.
      style={{ flexGrow: 0 }}
      alwaysBounceHorizontal={false}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{ gap: 8, paddingHorizontal: 24, paddingVertical: 8 }}
    >
      <FiltersButton onClick={onShowFilters} />
      {filters.map(
        (filter, index) =>
          filter && (
            <FilterPill
              // biome-ignore lint/suspicious/noArrayIndexKey: each kind of filter has its own place, and two can have the same title
              key={index}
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
