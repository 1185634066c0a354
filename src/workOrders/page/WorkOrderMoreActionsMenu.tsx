import { Fragment, type ReactNode } from 'react';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { Divider } from '#/components/layout/Divider';
import { WorkOrderMoreActionsMenuStrings } from '#/strings/WorkOrderMoreActionsMenuStrings';
import { WorkOrderStatusSelectorRow } from './WorkOrderStatusSelectorRow';

export type WorkOrderAction = {
  title: string;
  icon: ReactNode;
  description?: string;
  /** If this is false, the menu doesn't list the action. */
  actionCanBeDone: boolean;
  handleAction(): void;
};

type Props = { visible: boolean; actions: readonly WorkOrderAction[]; onDismiss(): void };

export function WorkOrderMoreActionsMenu({ visible, actions, onDismiss }: Props) {
  return (
    <BottomDrawer
      visible={visible}
      title={WorkOrderMoreActionsMenuStrings.title}
      fixedHeight={false}
      onDismiss={onDismiss}
    >
      {actions
        .filter(({ actionCanBeDone }) => actionCanBeDone)
        .map(({ actionCanBeDone, handleAction, ...row }, index) => (
          <Fragment key={row.title}>
            {index > 0 && <Divider />}
            <WorkOrderStatusSelectorRow
              {...row}
              onPress={() => {
                onDismiss();
                handleAction();
              }}
            />
          </Fragment>
        ))}
    </BottomDrawer>
  );
}
