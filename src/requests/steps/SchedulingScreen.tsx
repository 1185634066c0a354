import { Button } from '#/components/Button';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { SchedulingScreenStrings } from '#/strings/SchedulingScreenStrings';
import { SchedulingTimelineFieldsStrings as Strings } from '#/strings/SchedulingTimelineFieldsStrings';
import { ExpectedServiceTimelineField } from '#/workOrderForm/ExpectedServiceTimelineField';
import { useWorkOrderFormContext } from '#/workOrderForm/WorkOrderFormContextProvider';

type Props = { onNext(): void };

/** How soon somebody has to come. */
export function SchedulingScreen({ onNext }: Props) {
  const { formValues, setFormValues, canSubmit } = useWorkOrderFormContext();
  const { facility, expectedServiceTimeline, firstVisitSchedulingNotes } = formValues;
  return (
    <Screen navigationType="back" background="content">
      <ScreenScrollView>
        <ScreenTitle>{SchedulingScreenStrings.title}</ScreenTitle>
        <ScreenContent gap={32}>
          <ExpectedServiceTimelineField
            facilityId={facility?.id}
            label={Strings.timelineLabel}
            helperText={canSubmit ? undefined : Strings.timelineHelperTextForReview}
            optionsTitle={Strings.timelineOptionsTitle}
            optionsDescription={canSubmit ? undefined : Strings.timelineOptionsDescriptionForReview}
            value={expectedServiceTimeline}
            onChange={(expectedServiceTimeline) =>
              setFormValues((values) => ({ ...values, expectedServiceTimeline }))
            }
          />
          <TextAreaField
            label={Strings.notesLabel}
            helperText={Strings.notesHelperText}
            numberOfLines={4}
            value={firstVisitSchedulingNotes}
            onChange={(firstVisitSchedulingNotes) =>
              setFormValues((values) => ({ ...values, firstVisitSchedulingNotes }))
            }
          />
        </ScreenContent>
      </ScreenScrollView>
      <AnchoredFrame>
        <Button disabled={!expectedServiceTimeline} onPress={onNext}>
          {SchedulingScreenStrings.nextButtonLabel}
        </Button>
      </AnchoredFrame>
    </Screen>
  );
}
