import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { Shop1 } from '#/components/icons/Shop1';
import { Text } from '#/components/Text';
import { type Addressed, getAddress } from '#/formatting/address';

type Props = { facility: Addressed & { name: string }; isSelected: boolean; onPress(): void };

export const OldFacilityRow = ({ facility, isSelected, onPress }: Props) => (
  <DrawerListItem
    Icon={Shop1}
    label={facility.name}
    description={
      <>
        <Text color="subdued">{getAddress(facility, 'street_address')}</Text>
        <Text color="subdued">{getAddress(facility, 'city_province_postal_code')}</Text>
      </>
    }
    isSelected={isSelected}
    onPress={onPress}
  />
);
