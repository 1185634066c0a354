import { Fragment } from 'react';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { Divider } from '#/components/layout/Divider';

type Organization = { id: string; name: string };

type Props = {
  organizations: Organization[];
  open: boolean;
  selectedOrganization: Organization;
  setOrganization(organization: Organization): void;
  onClose(): void;
};

/** The drawer in which the user chooses the organization to work in. */
export function OrganizationSelector({
  organizations,
  open,
  selectedOrganization,
  setOrganization,
  onClose,
}: Props) {
  return (
    <BottomDrawer visible={open} onDismiss={onClose} title="Organization" fixedHeight={false}>
      {organizations.map((organization, index) => (
        <Fragment key={organization.id}>
          {index > 0 && <Divider />}
          <DrawerListItem
            label={organization.name}
            isSelected={organization.id === selectedOrganization.id}
            onPress={() => setOrganization(organization)}
          />
        </Fragment>
      ))}
    </BottomDrawer>
  );
}
