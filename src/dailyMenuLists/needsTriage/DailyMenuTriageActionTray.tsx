import { Fragment } from 'react';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { Pencil } from '#/components/icons/Pencil';
import { TaskListRemove } from '#/components/icons/TaskListRemove';
import { Divider } from '#/components/layout/Divider';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { DailyMenuNeedsTriageStrings as Strings } from '#/strings/DailyMenuNeedsTriageStrings';
import { useFetchWorkOrderDetailsDataQuery } from '#/workOrders/details/fetchWorkOrderDetailsData.generated';
import { WorkOrderStatusSelectorRow } from '#/workOrders/page/WorkOrderStatusSelectorRow';

type Props = {
  /** The drawer is open while this is set. */
  workOrderId: string | undefined;
  onDismiss(): void;
  onShowCancel(workOrder: { workOrderId: string }): void;
  onShowEdit(workOrder: { workOrderId: string }): void;
};

/** Offers other actions for a work order that needs triage. */
export const DailyMenuTriageActionTray = ({ workOrderId, onDismiss, ...callbacks }: Props) => (
  <BottomDrawer
    visible={workOrderId !== undefined}
    title={Strings.moreActionTitle}
    fixedHeight={false}
    onDismiss={onDismiss}
  >
    {workOrderId && <Actions workOrderId={workOrderId} onDismiss={onDismiss} {...callbacks} />}
  </BottomDrawer>
);

function Actions({ workOrderId, onDismiss, onShowCancel, onShowEdit }: Props & { workOrderId: string }) {
  const result = useFetchWorkOrderDetailsDataQuery({
    variables: { workOrderId },
    fetchPolicy: 'cache-and-network',
  });
  return (
    <WhenLoaded result={result} value={result.data?.workOrder} hasPicture={false}>
      {({ canEditWorkOrder, canCancelWorkOrder }) => {
        const actions = [
          {
            isOffered: canEditWorkOrder,
            title: Strings.editActionTitle,
            description: Strings.editActionDescription,
            icon: <Pencil size={24} />,
            run: onShowEdit,
          },
          {
            isOffered: canCancelWorkOrder,
            title: Strings.cancelActionTitle,
            icon: <TaskListRemove size={24} color="critical" />,
            run: onShowCancel,
          },
        ].filter(({ isOffered }) => isOffered);
        return actions.map(({ title, description, icon, run }, index) => (
          <Fragment key={title}>
            {index > 0 && <Divider />}
            <WorkOrderStatusSelectorRow
              title={title}
              description={description}
              icon={icon}
              onPress={() => {
                run({ workOrderId });
                onDismiss();
              }}
            />
          </Fragment>
        ));
      }}
    </WhenLoaded>
  );
}
