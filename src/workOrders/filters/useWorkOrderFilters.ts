import { useState } from 'react';
import { useFacilityFilter } from '#/dailyMenu/filters/useFacilityFilter';
import type { WorkOrderFilters } from './FiltersBottomDrawer';

const none: Omit<WorkOrderFilters, 'facilities'> = {
  cancelledOnly: false,
  statuses: [],
  holdReasons: [],
  categories: [],
  expectedServiceTimelines: [],
};

/** Returns the applied filters, and a function that changes some of them. */
export function useWorkOrderFilters() {
  const [facilities, setFacilities] = useFacilityFilter();
  const [otherFilters, setOtherFilters] = useState(none);

  const changeFilters = ({ facilities, ...changed }: Partial<WorkOrderFilters>) => {
    if (facilities) setFacilities(facilities);
    setOtherFilters((filters) => ({ ...filters, ...changed }));
  };
  return [{ ...otherFilters, facilities }, changeFilters] as const;
}
