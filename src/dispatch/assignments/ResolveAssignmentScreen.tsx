import { Button } from '#/components/Button';
import { LoaderOverlay } from '#/components/feedback/LoaderOverlay';
import { ImagesField } from '#/components/fields/ImagesField';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { ResolveAssignmentStrings as Strings } from '#/strings/ResolveAssignmentStrings';
import { WorkOrderSummaryScreenStrings } from '#/strings/WorkOrderSummaryScreenStrings';
import { AssignmentResolutionState } from './AssignmentResolutionState';
import { useAssignmentResolutionState } from './assignmentReport';
import {
  CompleteWorkOrderTeamMemberAssignmentDocument,
  MarkWorkOrderTeamMemberAssignmentAsUnresolvedDocument,
  RejectClientWorkOrderDocument,
} from './resolveAssignment.generated';
import { useResolveAssignment } from './useResolveAssignment';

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

type Props = { workOrderId: string; flowState: AssignmentResolutionState };

/** How a staff member's job ended: a few words, and photos of it. */
export function ResolveAssignmentScreen({ workOrderId, flowState }: Props) {
  const { assignment, updateAssignment } = useAssignmentResolutionState();
  const { resolve, isResolving } = useResolveAssignment();
  const { assignmentId, notes, photos } = assignment;
  const { title, placeholder, hint, button } = texts[flowState];
  const isRejecting = flowState === AssignmentResolutionState.Reject;

  const submit = () => {
    if (isRejecting) {
      return resolve(
        [],
        (send) => send(RejectClientWorkOrderDocument, { arguments: { workOrderId, reason: notes } }),
        WorkOrderSummaryScreenStrings.workOrderRejectedMessage,
      );
    }
    return resolve(photos, (send, uploaded) => {
      const report = { arguments: { assignmentId, notes, photos: uploaded } };
      return flowState === AssignmentResolutionState.Complete
        ? send(CompleteWorkOrderTeamMemberAssignmentDocument, report)
        : send(MarkWorkOrderTeamMemberAssignmentAsUnresolvedDocument, report);
    });
  };

  return (
    <Screen navigationType="dismiss" background="content">
      <ScreenScrollView>
        <ScreenTitle>{title}</ScreenTitle>
        <ScreenContent gap={24}>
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
        </ScreenContent>
      </ScreenScrollView>
      <AnchoredFrame filled={false}>
        <Button disabled={!notes} onPress={submit}>
          {button}
        </Button>
      </AnchoredFrame>
      {isResolving && <LoaderOverlay />}
    </Screen>
  );
}
