import { CheckboxPanel } from '#/components/fields/CheckboxPanel';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { isStaffAtWork } from '#/dispatch/staff/isStaffAtWork';
import type { Once } from '#/screen/changeRequests';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { useSwitchChange } from '#/screen/useSwitchChange';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { useMe } from '#/session/MeProvider';
import { TasksScreenStrings } from '#/strings/TasksScreenStrings';
import {
  Facility_TasksScreen_CheckUncheckWorkOrderTaskDocument as CheckTask,
  Facility_TasksScreen_GetWorkOrderDocument as GetWorkOrder,
  useFacility_TasksScreen_GetWorkOrderQuery,
} from './TasksScreen.generated';

/** The tasks of a work order for the organization's own staff. Only assigned staff can check them off. */
export function TasksScreen({ workOrderId }: { workOrderId: string }) {
  const { me } = useMe();
  const result = useFacility_TasksScreen_GetWorkOrderQuery({ variables: { id: workOrderId } });
  const { turn, isBusyWith } = useSwitchChange();
  const workOrder = result.data?.workOrder;
  const isAssigned = workOrder?.teamMemberAssignments.some(({ assignedUser }) => assignedUser.id === me?.id);

  return (
    <Screen navigationType="back" background="content" queryResultsToRefresh={[result]}>
      <WhenLoaded result={result} value={workOrder}>
        {({ internalRequest }) => {
          if (!internalRequest) return null;
          const { id: internalRequestId, outcome, tasks, completion } = internalRequest;
          const checkOnce = (taskListItemId: string, checked: boolean): Once => ({
            async isAlreadySaved(ask) {
              const { workOrder } = await ask(GetWorkOrder, { id: workOrderId }, [
                'workOrder.internalRequest.tasks.checked',
              ]);
              const task = workOrder?.internalRequest?.tasks.find(({ id }) => id === taskListItemId);
              return task?.checked === checked;
            },
          });
          const press = (taskListItemId: string, pressed: boolean) =>
            turn(
              taskListItemId,
              pressed,
              (send, checked) => {
                const input = { checked, internalRequestId, taskListItemId };
                return send(CheckTask, { input }, checkOnce(taskListItemId, checked));
              },
              { isPossible: isStaffAtWork(workOrderId, ({ assignedUser }) => assignedUser.id === me?.id) },
            );
          return (
            <ScreenScrollView>
              <ScreenTitle>{TasksScreenStrings.title}</ScreenTitle>
              <ScreenContent gap={32}>
                {completion?.incompleteTaskNotes && (
                  <Column gap={12}>
                    <Typography role="body-small-bold" color="subdued">
                      {TasksScreenStrings.incompleteLabel}
                    </Typography>
                    <Typography role="body">{completion.incompleteTaskNotes}</Typography>
                  </Column>
                )}
                {!isAssigned && !outcome && (
                  <Typography role="body">{TasksScreenStrings.onlyAssigned}</Typography>
                )}
                <Column gap={16}>
                  {tasks.map(({ id, checked, content }) => (
                    <CheckboxPanel
                      key={id}
                      label={content}
                      value={checked}
                      disabled={!isAssigned || outcome !== null || isBusyWith(id)}
                      onChange={(checked) => press(id, checked)}
                    />
                  ))}
                </Column>
              </ScreenContent>
            </ScreenScrollView>
          );
        }}
      </WhenLoaded>
    </Screen>
  );
}
