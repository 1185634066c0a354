import { EditorForm } from '#/screen/EditorForm';
import { Screen } from '#/screen/Screen';
import { SchedulingScreenStrings } from '#/strings/SchedulingScreenStrings';
import { SchedulingTimelineFieldsStrings as Strings } from '#/strings/SchedulingTimelineFieldsStrings';
import { SchedulingTimelineFields } from '#/workOrderForm/SchedulingTimelineFields';
import { useWorkOrderFormContext } from '#/workOrderForm/WorkOrderFormContextProvider';

type Props = { onNext(): void };

/** Asks how soon somebody has to come. */
export function SchedulingScreen({ onNext }: Props) {
  const { formValues, setFormValues, canSubmit, loading } = useWorkOrderFormContext();
  const { facility, expectedServiceTimeline, firstVisitSchedulingNotes } = formValues;
  return (
    <Screen navigationType="back" background="content">
      <EditorForm
        title={SchedulingScreenStrings.title}
        gap={32}
        isBusy={loading}
        submitLabel={SchedulingScreenStrings.nextButtonLabel}
        canSubmit={expectedServiceTimeline !== null}
        onSubmit={onNext}
      >
        <SchedulingTimelineFields
          facilityId={facility?.id}
          timelineHelperText={canSubmit ? undefined : Strings.timelineHelperTextForReview}
          timelineOptionsDescription={canSubmit ? undefined : Strings.timelineOptionsDescriptionForReview}
          timeline={expectedServiceTimeline}
          onChangeTimeline={(expectedServiceTimeline) =>
            setFormValues((values) => ({ ...values, expectedServiceTimeline }))
          }
          notes={firstVisitSchedulingNotes}
          onChangeNotes={(firstVisitSchedulingNotes) =>
            setFormValues((values) => ({ ...values, firstVisitSchedulingNotes }))
          }
        />
      </EditorForm>
    </Screen>
  );
}
