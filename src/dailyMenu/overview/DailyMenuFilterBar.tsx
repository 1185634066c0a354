import { useState } from 'react';
import { getCategoryString } from '#/categories/serviceCategories';
import { JobFilterStrings } from '#/strings/JobFilterStrings';
import { ServiceTypeStrings } from '#/strings/ServiceTypeStrings';
import { UrgencyFilter } from '#/strings/UrgencyFilter';
import { useDailyMenuContext } from '../DailyMenuContextProvider';
import { DailyMenuFilterDropdown } from '../filters/DailyMenuFilterDropdown';
import { describeChoices } from '../filters/describeChoices';
import { FilterBar } from '../filters/FilterBar';

/** Lets the user see and change the filters that all lists of the daily menu share. */
export function DailyMenuFilterBar() {
  const {
    clientId,
    facilities,
    setFacilities,
    overtimeApproved,
    setOvertimeApproved,
    categories = [],
    setCategories,
    serviceTypes = [],
    setServiceTypes,
  } = useDailyMenuContext();
  const [isDrawerOpen, setDrawerOpen] = useState(false);

  return (
    <>
      <FilterBar
        onShowFilters={() => setDrawerOpen(true)}
        filters={[
          facilities.length > 0 && {
            title: describeChoices(facilities, ({ name }) => name, JobFilterStrings.nFacilities),
            onRemove: () => setFacilities([]),
          },
          overtimeApproved !== undefined && {
            title: UrgencyFilter[`${overtimeApproved}`],
            onRemove: () => setOvertimeApproved(undefined),
          },
          categories.length > 0 && {
            title: describeChoices(categories, getCategoryString, JobFilterStrings.nCategories),
            onRemove: () => setCategories([]),
          },
          serviceTypes.length > 0 && {
            title: describeChoices(
              serviceTypes,
              (serviceType) => ServiceTypeStrings[serviceType],
              JobFilterStrings.nServiceTypes,
            ),
            onRemove: () => setServiceTypes([]),
          },
        ]}
      />
      <DailyMenuFilterDropdown
        visible={isDrawerOpen}
        filters={{ facilities, overtimeApproved, categories, serviceTypes }}
        clientId={clientId}
        onDismiss={() => setDrawerOpen(false)}
        onPressApplyFilters={(filters) => {
          setFacilities(filters.facilities);
          setOvertimeApproved(filters.overtimeApproved);
          setCategories(filters.categories);
          setServiceTypes(filters.serviceTypes);
          setDrawerOpen(false);
        }}
      />
    </>
  );
}
