import { ImagesField } from '#/components/fields/ImagesField';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { WorkOrderTeamMemberAssignmentOutcome as Outcome } from '#/graphql/schema.generated';
import { entryOnce } from '#/records/feed/ownEntries';
import { EditorForm } from '#/screen/EditorForm';
import { Screen } from '#/screen/Screen';
import { ResolveAssignmentStrings as Strings } from '#/strings/ResolveAssignmentStrings';
import { WorkOrderSummaryScreenStrings } from '#/strings/WorkOrderSummaryScreenStrings';
import { AssignmentResolutionState } from './AssignmentResolutionState';
import { useAssignmentResolutionState } from './assignmentReport';
import {
  CompleteWorkOrderTeamMemberAssignmentDocument,
  MarkWorkOrderTeamMemberAssignmentAsUnresolvedDocument,
  RejectClientWorkOrderDocument,
} from './resolveAssignment.generated';
import { resolvedOnce } from './resolvedOnce';

const texts = {
  [AssignmentResolutionState.Complete]: {
    title: Strings.completeScreenTitle,
    placeholder: Strings.completeTextInputLabel,
    hint: Strings.completeInputPlaceholder,
    button: Strings.completePrimaryButtonTitle,
  },
  [AssignmentResolutionState.Incomplete]: {
    title: Strings.incompleteScreenTitle,
    placeholder: Strings.incompleteTextInputLabel,
    hint: Strings.incompleteInputPlaceholder,
    button: Strings.incompletePrimaryButtonTitle,
  },
  [AssignmentResolutionState.Reject]: {
    title: Strings.rejectScreenTitle,
    placeholder: Strings.rejectTextInputLabel,
    hint: Strings.rejectInputPlaceholder,
    button: Strings.rejectPrimaryButtonTitle,
  },
};

/** Asks for notes on how a job ended and, unless the user rejects it, for photos. */
export function ResolveAssignmentScreen({ flowState }: { flowState: AssignmentResolutionState }) {
  const { workOrderId, assignment, updateAssignment, resolve, isResolving } = useAssignmentResolutionState();
  const { assignmentId, notes, photos } = assignment;
  const { title, placeholder, hint, button } = texts[flowState];
  const isRejecting = flowState === AssignmentResolutionState.Reject;

  const resolvedAs = (outcome: Outcome) => resolvedOnce(workOrderId, assignmentId, outcome);
  const submit = () => {
    if (isRejecting) {
      return resolve(
        [],
        (send) =>
          send(
            RejectClientWorkOrderDocument,
            { arguments: { workOrderId, reason: notes } },
            entryOnce(workOrderId, 'ENTRY_TYPE_WORK_ORDER_CLIENT_REJECTED'),
          ),
        WorkOrderSummaryScreenStrings.workOrderRejectedMessage,
      );
    }
    return resolve(photos, (send, uploaded) => {
      const report = { arguments: { assignmentId, notes, photos: uploaded } };
      return flowState === AssignmentResolutionState.Complete
        ? send(CompleteWorkOrderTeamMemberAssignmentDocument, report, resolvedAs(Outcome.Completed))
        : send(MarkWorkOrderTeamMemberAssignmentAsUnresolvedDocument, report, resolvedAs(Outcome.Unresolved));
    });
  };

  return (
    <Screen navigationType="dismiss" background="content">
      <EditorForm
        title={title}
        isBusy={isResolving}
        submitLabel={button}
        canSubmit={notes !== ''}
        onSubmit={submit}
        filled={false}
      >
        <TextAreaField
          helperText={hint}
          numberOfLines={5}
          placeholder={placeholder}
          value={notes}
          onChange={(text) => updateAssignment({ notes: text })}
        />
        {!isRejecting && (
          <ImagesField value={photos} onChange={(picked) => updateAssignment({ photos: picked })} />
        )}
      </EditorForm>
    </Screen>
  );
}
