import { useState } from 'react';
import { getFacilityRow } from '#/components/fields/getFacilityRow';
import { PickerField } from '#/components/fields/PickerField';
import { Shop1 } from '#/components/icons/Shop1';
import { getNodesFromConnection } from '#/graphql/connections';
import { getLatestData } from '#/graphql/getLatestData';
import { useSettledValue } from '#/hooks/useSettledValue';
import { useQueryResultToRefresh } from '#/screen/Screen';
import { useOrganization } from '#/session/OrganizationProvider';
import { NewWorkOrderFlowStrings } from '#/strings/NewWorkOrderFlowStrings';
import {
  type Facility_FacilityField_FacilityFragment as Facility,
  useFacility_FacilityField_GetFacilitiesQuery,
} from './FacilityField.generated';

export type { Facility };

type Props = {
  label?: string;
  value: { id: string; name: string } | null;
  onChange(facility: Facility): unknown;
  disabled?: boolean;
};

/** Lets the user search the organization's facilities and choose one. */
export function FacilityField({ label, value, onChange, disabled }: Props) {
  const { client } = useOrganization();
  const [searchText, setSearchText] = useState('');
  const query = useSettledValue(searchText, 500);
  const result = useFacility_FacilityField_GetFacilitiesQuery({
    variables: { query, organizationId: client?.id ?? '' },
  });
  useQueryResultToRefresh(result);

  return (
    <PickerField
      label={label}
      Icon={Shop1}
      valueText={value?.name}
      disabled={disabled}
      title={NewWorkOrderFlowStrings.facilitySelectorLabel}
      items={getNodesFromConnection(getLatestData(result)?.facilities)}
      loading={result.loading || query !== searchText}
      onRetry={result.refetch}
      onSearch={setSearchText}
      getRow={(facility) => getFacilityRow(facility)}
      chosenId={value?.id}
      onChoose={onChange}
      trackingId="facility_selector"
      getReport={({ id }) => ({ facilityId: id })}
    />
  );
}
