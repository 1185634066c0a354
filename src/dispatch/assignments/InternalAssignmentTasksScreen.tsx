import { Button } from '#/components/Button';
import { LoaderOverlay } from '#/components/feedback/LoaderOverlay';
import { CheckboxPanel } from '#/components/fields/CheckboxPanel';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { Column } from '#/components/layout/Column';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { ResolveInternalAssignmentStrings } from '#/strings/ResolveInternalAssignmentStrings';
import { TasksScreenStrings } from '#/strings/TasksScreenStrings';
import { hasIncompleteTasks, useAssignmentResolutionState } from './assignmentReport';
import { useCompleteInternalAssignment } from './useCompleteInternalAssignment';

/** Which of the tasks were done, and why the others weren't. */
export function InternalAssignmentTasksScreen() {
  const { assignment, updateAssignment } = useAssignmentResolutionState();
  const { complete, isResolving } = useCompleteInternalAssignment();
  const { tasks, incompleteTaskNotes } = assignment;
  const isIncomplete = hasIncompleteTasks(assignment);

  return (
    <Screen navigationType="back" background="content">
      <ScreenScrollView>
        <ScreenTitle>{TasksScreenStrings.title}</ScreenTitle>
        <ScreenContent gap={24}>
          <Column gap={16}>
            {tasks.map(({ id, checked, content }) => (
              <CheckboxPanel
                key={id}
                label={content}
                value={checked}
                onChange={(checked) =>
                  updateAssignment({
                    tasks: tasks.map((task) => (task.id === id ? { ...task, checked } : task)),
                  })
                }
              />
            ))}
          </Column>
          {isIncomplete && (
            <TextAreaField
              label={ResolveInternalAssignmentStrings.incompleteTaskNotes}
              numberOfLines={5}
              value={incompleteTaskNotes}
              onChange={(notes) => updateAssignment({ incompleteTaskNotes: notes })}
            />
          )}
        </ScreenContent>
      </ScreenScrollView>
      <AnchoredFrame filled={false}>
        <Button disabled={isIncomplete && !incompleteTaskNotes} onPress={complete}>
          {ResolveInternalAssignmentStrings.completeSubmit}
        </Button>
      </AnchoredFrame>
      {isResolving && <LoaderOverlay />}
    </Screen>
  );
}
