import { Fragment } from 'react';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { Divider } from '#/components/layout/Divider';
import { WorkOrderUpdateStatusMenuStrings } from '#/strings/WorkOrderUpdateStatusMenuStrings';

export type StatusChangeAction = {
  actionCanBeDone: boolean;
  actionLabel: string;
  handleAction(): void;
};

type Props = { visible: boolean; actions: readonly StatusChangeAction[]; onDismiss(): void };

/** Lists the statuses that the user can set. */
export function WorkOrderUpdateStatusMenu({ visible, actions, onDismiss }: Props) {
  return (
    <BottomDrawer
      title={WorkOrderUpdateStatusMenuStrings.title}
      visible={visible}
      fixedHeight={false}
      onDismiss={onDismiss}
    >
      {actions
        .filter(({ actionCanBeDone }) => actionCanBeDone)
        .map(({ actionLabel, handleAction }) => (
          <Fragment key={actionLabel}>
            <Divider />
            <DrawerListItem
              label={actionLabel}
              onPress={() => {
                handleAction();
                onDismiss();
              }}
            />
          </Fragment>
        ))}
      <Divider />
    </BottomDrawer>
  );
}
