import { Shop1 } from '#/components/icons/Shop1';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { Spacer } from '#/components/layout/Spacer';
import { useBottomPadding } from '#/components/layout/useBottomPadding';
import { PictureTile } from '#/components/PictureTile';
import { Text } from '#/components/Text';
import { TouchableOpacity } from '#/components/Touchable';
import {
  type FetchFacilitiesQuery,
  useFetchFacilitiesQuery,
} from '#/dailyMenu/filters/LocationFilter.generated';
import { getAddress } from '#/formatting/address';
import { getNodesFromConnection } from '#/graphql/connections';
import type { NodeOf } from '#/graphql/usePagedConnection';
import { Screen, ScreenFlatList, ScreenTitle } from '#/screen/Screen';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { useOrganization } from '#/session/OrganizationProvider';
import { FacilityIndexScreenStrings } from '#/strings/FacilityIndexScreenStrings';

/** A facility with the fields that this list loads. The next screens use them too. */
export type Facility = NodeOf<FetchFacilitiesQuery, 'facilities'>;

type Props = { onShowFacility(params: { facility: Facility }): void };

const FacilityDivider = () => <Divider marginHorizontal={24} />;

/** Lists the organization's facilities. */
export function FacilitiesScreen({ onShowFacility }: Props) {
  const { client } = useOrganization();
  const bottomPadding = useBottomPadding();
  const result = useFetchFacilitiesQuery({ variables: { organizationId: client?.id }, skip: !client });

  return (
    <Screen navigationType="back" background="content" queryResultsToRefresh={[result]}>
      <WhenLoaded result={result} value={result.data?.facilities}>
        {(facilities) => (
          <ScreenFlatList
            headers={[
              <ScreenTitle key="title">{FacilityIndexScreenStrings.title}</ScreenTitle>,
              <Spacer key="space" size={24} />,
            ]}
            data={getNodesFromConnection(facilities)}
            keyExtractor={({ id }) => id}
            renderItem={({ item }) => (
              <FacilityListItem facility={item} onSelect={(facility) => onShowFacility({ facility })} />
            )}
            ItemSeparatorComponent={FacilityDivider}
            contentContainerStyle={{ paddingBottom: bottomPadding }}
          />
        )}
      </WhenLoaded>
    </Screen>
  );
}

type ItemProps = { facility: Facility; onSelect(facility: Facility): void };

const FacilityListItem = ({ facility, onSelect }: ItemProps) => (
  <TouchableOpacity accessibilityRole="button" onPress={() => onSelect(facility)}>
    <Row alignItems="center" gap={16} paddingHorizontal={24} paddingVertical={16}>
      <PictureTile image={facility.photo?.url} Icon={Shop1} />
      <Column flex={1} gap={4}>
        <Text fontSize={20} fontWeight="600">
          {facility.name}
        </Text>
        <Text fontSize={14} color="subdued">
          {getAddress(facility, 'street_address_city')}
        </Text>
      </Column>
    </Row>
  </TouchableOpacity>
);
