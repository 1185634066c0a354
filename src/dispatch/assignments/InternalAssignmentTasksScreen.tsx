import { CheckboxPanel } from '#/components/fields/CheckboxPanel';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { Column } from '#/components/layout/Column';
import { EditorForm } from '#/screen/EditorForm';
import { Screen } from '#/screen/Screen';
import { ResolveInternalAssignmentStrings } from '#/strings/ResolveInternalAssignmentStrings';
import { TasksScreenStrings } from '#/strings/TasksScreenStrings';
import { hasIncompleteTasks, useAssignmentResolutionState } from './assignmentReport';
import { useCompleteInternalAssignment } from './useCompleteInternalAssignment';

/** Asks which tasks were completed, and why the others weren't. */
export function InternalAssignmentTasksScreen() {
  const { assignment, updateAssignment, isResolving } = useAssignmentResolutionState();
  const complete = useCompleteInternalAssignment();
  const { tasks, incompleteTaskNotes } = assignment;
  const isIncomplete = hasIncompleteTasks(assignment);

  return (
    <Screen navigationType="back" background="content">
      <EditorForm
        title={TasksScreenStrings.title}
        isBusy={isResolving}
        submitLabel={ResolveInternalAssignmentStrings.completeSubmit}
        canSubmit={!isIncomplete || incompleteTaskNotes !== ''}
        onSubmit={complete}
        filled={false}
      >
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
      </EditorForm>
    </Screen>
  );
}
