import { FilterDrawer, type FilterSection } from '#/dailyMenu/filters/FilterDrawer';
import { type Facility, LocationFilter } from '#/dailyMenu/filters/LocationFilter';
import type {
  ClientWorkOrderStatus,
  ExpectedServiceTimeline,
  ServiceCategory,
  WorkOrderHoldReason,
} from '#/graphql/schema.generated';
import { JobFilterStrings } from '#/strings/JobFilterStrings';
import { CategoryFilter } from './CategoryFilter';
import { ExpectedServiceTimelineFilter } from './ExpectedServiceTimelineFilter';
import { HoldReasonFilter } from './HoldReasonFilter';
import { StatusFilter } from './StatusFilter';

/** The filters for the list of work orders. An empty array means no filter. */
export type WorkOrderFilters = {
  cancelledOnly: boolean;
  statuses: ClientWorkOrderStatus[];
  holdReasons: WorkOrderHoldReason[];
  facilities: Facility[];
  categories: ServiceCategory[];
  expectedServiceTimelines: ExpectedServiceTimeline[];
};

type Props = {
  visible: boolean;
  /** The filters that are applied now. */
  filters: WorkOrderFilters;
  clientId: string | undefined;
  onDismiss(): void;
  onPressApplyFilters(filters: WorkOrderFilters): void;
};

export function FiltersBottomDrawer({ clientId, ...drawer }: Props) {
  const sections: FilterSection<WorkOrderFilters>[] = [
    {
      label: JobFilterStrings.status,
      render: ({ statuses, cancelledOnly }, change) => (
        <StatusFilter statuses={statuses} cancelledOnly={cancelledOnly} onChange={change} />
      ),
    },
    {
      label: JobFilterStrings.holdReason,
      render: ({ holdReasons }, change) => (
        <HoldReasonFilter
          holdReasons={holdReasons}
          onChangeHoldReasons={(holdReasons) => change({ holdReasons })}
        />
      ),
    },
    {
      label: JobFilterStrings.location,
      render: ({ facilities }, change) => (
        <LocationFilter facilities={facilities} onChangeFacilities={(facilities) => change({ facilities })} />
      ),
    },
    {
      label: JobFilterStrings.category,
      render: ({ categories }, change) => (
        <CategoryFilter
          categories={categories}
          onChangeCategories={(categories) => change({ categories })}
          clientId={clientId}
        />
      ),
    },
    {
      label: JobFilterStrings.expectedServiceTimeline,
      render: ({ expectedServiceTimelines }, change) => (
        <ExpectedServiceTimelineFilter
          expectedServiceTimelines={expectedServiceTimelines}
          onChangeExpectedServiceTimelines={(expectedServiceTimelines) =>
            change({ expectedServiceTimelines })
          }
        />
      ),
    },
  ];
  return <FilterDrawer {...drawer} sections={sections} />;
}
