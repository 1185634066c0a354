import { getCategoryString } from '#/categories/serviceCategories';
import { describeChoices } from '#/dailyMenu/filters/describeChoices';
import { FilterBar } from '#/dailyMenu/filters/FilterBar';
import { ClientWorkOrderStatusStrings } from '#/strings/ClientWorkOrderStatusStrings';
import { JobFilterStrings } from '#/strings/JobFilterStrings';
import { WorkOrderHoldReasonStrings } from '#/strings/WorkOrderHoldReasonStrings';
import { getExpectedServiceTimelineTitle } from '#/workOrderForm/expectedServiceTimeline';
import type { WorkOrderFilters } from './FiltersBottomDrawer';

type Props = {
  filters: WorkOrderFilters;
  onChange(changed: Partial<WorkOrderFilters>): void;
  onShowFilters(): void;
};

/** Shows a button that opens the filters, and a pill for each kind of filter that is applied. */
export function WorkOrderFilterBar({ filters, onChange, onShowFilters }: Props) {
  const { cancelledOnly, statuses, holdReasons, facilities, categories, expectedServiceTimelines } = filters;
  return (
    <FilterBar
      onShowFilters={onShowFilters}
      filters={[
        cancelledOnly && {
          title: JobFilterStrings.cancelledWorkOrders,
          onRemove: () => onChange({ cancelledOnly: false }),
        },
        statuses.length > 0 && {
          title: describeChoices(
            statuses,
            (status) => ClientWorkOrderStatusStrings[status],
            JobFilterStrings.nStatuses,
          ),
          onRemove: () => onChange({ statuses: [] }),
        },
        holdReasons.length > 0 && {
          title: describeChoices(
            holdReasons,
            (holdReason) => WorkOrderHoldReasonStrings[holdReason],
            JobFilterStrings.nHoldReasons,
          ),
          onRemove: () => onChange({ holdReasons: [] }),
        },
        facilities.length > 0 && {
          title: describeChoices(facilities, ({ name }) => name, JobFilterStrings.nFacilities),
          onRemove: () => onChange({ facilities: [] }),
        },
        categories.length > 0 && {
          title: describeChoices(categories, getCategoryString, JobFilterStrings.nCategories),
          onRemove: () => onChange({ categories: [] }),
        },
        expectedServiceTimelines.length > 0 && {
          title: describeChoices(
            expectedServiceTimelines,
            getExpectedServiceTimelineTitle,
            JobFilterStrings.nExpectedServiceTimelines,
          ),
          onRemove: () => onChange({ expectedServiceTimelines: [] }),
        },
      ]}
    />
  );
}
