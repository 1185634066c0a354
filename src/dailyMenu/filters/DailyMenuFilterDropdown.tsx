import type { ServiceCategory, ServiceType } from '#/graphql/schema.generated';
import { JobFilterStrings } from '#/strings/JobFilterStrings';
import { CategoryFilter } from './CategoryFilter';
import { FilterDrawer, type FilterSection } from './FilterDrawer';
import { type Facility, LocationFilter } from './LocationFilter';
import { ServiceTypeFilter } from './ServiceTypeFilter';
import { Urgency } from './Urgency';

type Filters = {
  facilities: Facility[];
  overtimeApproved: boolean | undefined;
  categories: ServiceCategory[];
  serviceTypes: ServiceType[];
};

type Props = {
  visible: boolean;
  filters: Filters;
  clientId: string;
  onDismiss(): void;
  onPressApplyFilters(filters: Filters): void;
};

export function DailyMenuFilterDropdown({ clientId, ...drawer }: Props) {
  const sections: FilterSection<Filters>[] = [
    {
      label: JobFilterStrings.location,
      render: ({ facilities }, change) => (
        <LocationFilter facilities={facilities} onChangeFacilities={(facilities) => change({ facilities })} />
      ),
    },
    {
      label: JobFilterStrings.overtimeApproved,
      render: ({ overtimeApproved }, change) => (
        <Urgency
          overtimeApproved={overtimeApproved}
          onChangeOvertimeApproved={(overtimeApproved) => change({ overtimeApproved })}
        />
      ),
    },
    {
      label: JobFilterStrings.category,
      render: ({ categories }, change) => (
        <CategoryFilter
          categories={categories}
          onChangeCategory={(categories) => change({ categories })}
          clientId={clientId}
        />
      ),
    },
    {
      label: JobFilterStrings.serviceType,
      render: ({ serviceTypes }, change) => (
        <ServiceTypeFilter
          serviceTypes={serviceTypes}
          onChangeServiceTypes={(serviceTypes) => change({ serviceTypes })}
        />
      ),
    },
  ];
  return <FilterDrawer {...drawer} sections={sections} />;
}
