import { Fragment } from 'react';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { ListItem } from '#/components/ListItem';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Typography } from '#/components/Typography';
import { AssignmentActionDrawerStrings as strings } from '#/strings/AssignmentActionDrawerStrings';

/** The fields that decide what the user can do with work of the organization's own staff. */
export type AssignedWorkOrder = {
  canSubmit: boolean;
  canReviewJob: boolean;
  teamMemberAssignments: readonly { canCompleteAssignment: boolean }[];
  internalRequest: {
    preventativeMaintenance: object | null;
    deletedPreventativeMaintenanceTitle: string | null;
  } | null;
};

export type AssignmentActions = {
  onComplete(): void;
  onIncomplete(): void;
  onReassign(): void;
  onSubmit(): void;
};

type Action = { label: string; description: string; run(): void };

/** Returns what the user may do with the work order. Scheduled maintenance can't be reported as impossible. */
export function getAssignmentActions(workOrder: AssignedWorkOrder, on: AssignmentActions): Action[] {
  const { internalRequest, canSubmit, canReviewJob } = workOrder;
  const mayComplete = workOrder.teamMemberAssignments.some((assignment) => assignment.canCompleteAssignment);
  const isScheduled = Boolean(
    internalRequest?.preventativeMaintenance || internalRequest?.deletedPreventativeMaintenanceTitle,
  );
  const complete = internalRequest
    ? { label: strings.completeWorkOrder, description: strings.completeWorkOrderDescription }
    : { label: strings.finishJobLabel, description: strings.finishJobDescription };

  return [
    { isOffered: mayComplete, ...complete, run: on.onComplete },
    {
      isOffered: mayComplete && !isScheduled,
      label: strings.cannotCompleteJobLabel,
      description: strings.cannotCompleteJobDescription,
      run: on.onIncomplete,
    },
    {
      isOffered: canSubmit || (isScheduled && (mayComplete || canReviewJob)),
      label: strings.reassignStaffLabel,
      description: strings.reassignStaffDescription,
      run: on.onReassign,
    },
    {
      isOffered: canSubmit,
      label: strings.submitToVendorLabel,
      description: strings.submitToVendorDescription,
      run: on.onSubmit,
    },
  ].filter(({ isOffered }) => isOffered);
}

type Props = AssignmentActions & { visible: boolean; workOrder: AssignedWorkOrder; onDismiss(): void };

export function AssignmentActionDrawer({ visible, workOrder, onDismiss, ...actions }: Props) {
  return (
    <BottomDrawer visible={visible} title={strings.title} fixedHeight={false} onDismiss={onDismiss}>
      {getAssignmentActions(workOrder, actions).map(({ label, description, run }) => (
        <Fragment key={label}>
          <ListItem
            style="padded-extra"
            onPress={() => {
              run();
              onDismiss();
            }}
          >
            <Column>
              <Typography role="body">{label}</Typography>
              <Typography role="body-small" color="subdued">
                {description}
              </Typography>
            </Column>
          </ListItem>
          <Divider />
        </Fragment>
      ))}
    </BottomDrawer>
  );
}
