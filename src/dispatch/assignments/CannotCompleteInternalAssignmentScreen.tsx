import { Button } from '#/components/Button';
import { LoaderOverlay } from '#/components/feedback/LoaderOverlay';
import { ImagesField } from '#/components/fields/ImagesField';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { ResolveInternalAssignmentStrings as Strings } from '#/strings/ResolveInternalAssignmentStrings';
import { WorkOrderSummaryScreenStrings } from '#/strings/WorkOrderSummaryScreenStrings';
import { useAssignmentResolutionState } from './assignmentReport';
import { Facility_InternalRequest_MarkWorkOrderTeamMemberAssignmentAsUnresolvedDocument } from './resolveAssignment.generated';
import { useResolveAssignment } from './useResolveAssignment';

/** Why the work can't be done by the staff. */
export function CannotCompleteInternalAssignmentScreen() {
  const { assignment, updateAssignment } = useAssignmentResolutionState();
  const { resolve, isResolving } = useResolveAssignment();
  const { assignmentId, notes, photos } = assignment;

  const submit = () =>
    resolve(
      photos,
      (send, uploaded) =>
        send(Facility_InternalRequest_MarkWorkOrderTeamMemberAssignmentAsUnresolvedDocument, {
          input: { assignmentId, notes, photos: uploaded },
        }),
      WorkOrderSummaryScreenStrings.workOrderCannotBeCompleted,
    );

  return (
    <Screen navigationType="back" background="content">
      <ScreenScrollView>
        <ScreenTitle>{Strings.incompleteScreenTitle}</ScreenTitle>
        <ScreenContent gap={24}>
          <TextAreaField
            label={Strings.incompleteTextInputLabel}
            helperText={Strings.incompleteInputPlaceholder}
            numberOfLines={5}
            value={notes}
            onChange={(text) => updateAssignment({ notes: text })}
          />
          <ImagesField value={photos} onChange={(picked) => updateAssignment({ photos: picked })} />
        </ScreenContent>
      </ScreenScrollView>
      <AnchoredFrame filled={false}>
        <Button disabled={!notes} onPress={submit}>
          {Strings.incompletePrimaryButtonTitle}
        </Button>
      </AnchoredFrame>
      {isResolving && <LoaderOverlay />}
    </Screen>
  );
}
