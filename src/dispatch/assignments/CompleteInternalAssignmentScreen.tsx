import { useState } from 'react';
import { DateField } from '#/components/fields/DateField';
import { ImagesField } from '#/components/fields/ImagesField';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { TextField } from '#/components/fields/TextField';
import { EditorForm } from '#/screen/EditorForm';
import { Screen } from '#/screen/Screen';
import { useLocale } from '#/session/MeProvider';
import { CurrencyFieldStrings } from '#/strings/CurrencyFieldStrings';
import { ResolveInternalAssignmentStrings as Strings } from '#/strings/ResolveInternalAssignmentStrings';
import { isCostUnclear, isNotInHours, useAssignmentResolutionState } from './assignmentReport';
import { useCompleteInternalAssignment } from './useCompleteInternalAssignment';

/** Asks for the duration, day and cost of the work. If there are tasks, they follow on the next screen. */
export function CompleteInternalAssignmentScreen({ onNext }: { onNext(): void }) {
  const { assignment, updateAssignment, isResolving } = useAssignmentResolutionState();
  const complete = useCompleteInternalAssignment();
  const [isPickingDate, setPickingDate] = useState(false);
  const hasTasks = assignment.tasks.length > 0;
  const hasUnclearCost = isCostUnclear(assignment, useLocale());

  return (
    <Screen navigationType="back" background="content">
      <EditorForm
        title={Strings.completeScreenTitle}
        isBusy={isResolving}
        submitLabel={hasTasks ? Strings.completeNext : Strings.completeSubmit}
        canSubmit={assignment.duration !== '' && !isNotInHours(assignment) && !hasUnclearCost}
        onSubmit={hasTasks ? onNext : complete}
        filled={false}
      >
        <TextField
          label={Strings.completeDuration}
          keyboardType="decimal-pad"
          value={assignment.duration}
          error={isNotInHours(assignment) ? Strings.completeDurationNotInHours : undefined}
          onChange={(duration) => updateAssignment({ duration })}
        />
        <DateField
          fieldName={Strings.completionDateFieldLabel}
          date={assignment.completionDate}
          calendarVisible={isPickingDate}
          onPress={() => setPickingDate(true)}
          onDismiss={() => setPickingDate(false)}
          onClearPress={() => updateAssignment({ completionDate: null })}
          onChange={(completionDate) => {
            setPickingDate(false);
            updateAssignment({ completionDate });
          }}
        />
        <TextField
          label={Strings.completeCost}
          keyboardType="decimal-pad"
          value={assignment.cost}
          error={hasUnclearCost ? CurrencyFieldStrings.nonNumericError : undefined}
          onChange={(cost) => updateAssignment({ cost })}
        />
        <TextAreaField
          label={Strings.completeTextInputLabel}
          helperText={Strings.completeInputPlaceholder}
          numberOfLines={5}
          value={assignment.additionalNotes}
          onChange={(additionalNotes) => updateAssignment({ additionalNotes })}
        />
        <ImagesField value={assignment.photos} onChange={(photos) => updateAssignment({ photos })} />
      </EditorForm>
    </Screen>
  );
}
