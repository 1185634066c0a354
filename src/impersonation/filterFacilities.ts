import type { Facility_ImpersonationScreen_FacilityFragment as Facility } from './FacilityField.generated';

/** The facilities whose name or a part of whose address holds the text; a text of blanks lets all pass. */
export function filterFacilities(facilities: Facility[], searchText: string): Facility[] {
  if (!searchText.trim()) return facilities;
  const text = searchText.toLowerCase();
  return facilities.filter(({ name, address, city, province, postalCode }) =>
    [name, address, city?.name, province?.name, postalCode].some((part) =>
      part?.toLowerCase().includes(text),
    ),
  );
}
