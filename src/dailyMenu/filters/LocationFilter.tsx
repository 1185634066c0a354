import { FlatList } from 'react-native';
import { ItemBoundary } from '#/components/feedback/ItemBoundary';
import { toggleChoice } from '#/components/fields/toggleChoice';
import { Divider } from '#/components/layout/Divider';
import { getNodesFromConnection } from '#/graphql/connections';
import type { NodeOf } from '#/graphql/usePagedConnection';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { useOrganization } from '#/session/OrganizationProvider';
import { type FetchFacilitiesQuery, useFetchFacilitiesQuery } from './LocationFilter.generated';
import { OldFacilityRow } from './OldFacilityRow';

export type Facility = NodeOf<FetchFacilitiesQuery, 'facilities'>;

type Props = { facilities: readonly Facility[]; onChangeFacilities(facilities: Facility[]): void };

const getId = ({ id }: Facility) => id;

/** Lets the user choose any number of the organization's facilities. */
export function LocationFilter({ facilities, onChangeFacilities }: Props) {
  const organizationId = useOrganization().client?.id;
  const result = useFetchFacilitiesQuery({
    variables: { organizationId },
    skip: !organizationId,
    fetchPolicy: 'cache-and-network',
  });

  return (
    <WhenLoaded result={result} value={getNodesFromConnection(result.data?.facilities)}>
      {(choices) => (
        <FlatList
          data={choices}
          keyExtractor={getId}
          renderItem={({ item: facility }) => (
            <ItemBoundary item={facility}>
              {() => (
                <OldFacilityRow
                  facility={facility}
                  isSelected={facilities.some(({ id }) => id === facility.id)}
                  onPress={() => onChangeFacilities(toggleChoice(facilities, facility, getId))}
                />
              )}
            </ItemBoundary>
          )}
          ItemSeparatorComponent={Divider}
          ListFooterComponent={Divider}
        />
      )}
    </WhenLoaded>
  );
}
