import { ImagesField } from '#/components/fields/ImagesField';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { WorkOrderTeamMemberAssignmentOutcome } from '#/graphql/schema.generated';
import { EditorForm } from '#/screen/EditorForm';
import { Screen } from '#/screen/Screen';
import { ResolveInternalAssignmentStrings as Strings } from '#/strings/ResolveInternalAssignmentStrings';
import { WorkOrderSummaryScreenStrings } from '#/strings/WorkOrderSummaryScreenStrings';
import { useAssignmentResolutionState } from './assignmentReport';
import { Facility_InternalRequest_MarkWorkOrderTeamMemberAssignmentAsUnresolvedDocument } from './resolveAssignment.generated';
import { resolvedOnce } from './resolvedOnce';

/** Asks why the staff can't complete an internal request. */
export function CannotCompleteInternalAssignmentScreen() {
  const { workOrderId, assignment, updateAssignment, resolve, isResolving } = useAssignmentResolutionState();
  const { assignmentId, notes, photos } = assignment;

  const submit = () =>
    resolve(
      photos,
      (send, uploaded) =>
        send(
          Facility_InternalRequest_MarkWorkOrderTeamMemberAssignmentAsUnresolvedDocument,
          { input: { assignmentId, notes, photos: uploaded } },
          resolvedOnce(workOrderId, assignmentId, WorkOrderTeamMemberAssignmentOutcome.Unresolved),
        ),
      WorkOrderSummaryScreenStrings.workOrderCannotBeCompleted,
    );

  return (
    <Screen navigationType="back" background="content">
      <EditorForm
        title={Strings.incompleteScreenTitle}
        isBusy={isResolving}
        submitLabel={Strings.incompletePrimaryButtonTitle}
        canSubmit={notes !== ''}
        onSubmit={submit}
        filled={false}
      >
        <TextAreaField
          label={Strings.incompleteTextInputLabel}
          helperText={Strings.incompleteInputPlaceholder}
          numberOfLines={5}
          value={notes}
          onChange={(text) => updateAssignment({ notes: text })}
        />
        <ImagesField value={photos} onChange={(picked) => updateAssignment({ photos: picked })} />
      </EditorForm>
    </Screen>
  );
}
