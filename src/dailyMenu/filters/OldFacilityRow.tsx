import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { getFacilityRow } from '#/components/fields/getFacilityRow';
import type { Addressed } from '#/formatting/address';

type Props = { facility: Addressed & { name: string }; isSelected: boolean; onPress(): void };

export const OldFacilityRow = ({ facility, isSelected, onPress }: Props) => (
  <DrawerListItem {...getFacilityRow(facility)} isSelected={isSelected} onPress={onPress} />
);
