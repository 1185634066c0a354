import { Button } from '#/components/Button';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { SchedulingScreenStrings } from '#/strings/SchedulingScreenStrings';
import { SchedulingTimelineFieldsStrings as Strings } from '#/strings/SchedulingTimelineFieldsStrings';
import { SchedulingTimelineFields } from '#/workOrderForm/SchedulingTimelineFields';
import { useWorkOrderFormContext } from '#/workOrderForm/WorkOrderFormContextProvider';

type Props = { onNext(): void };

/** How soon somebody has to come. */
export function SchedulingScreen({ onNext }: Props) {
  const { formValues, setFormValues, canSubmit, loading } = useWorkOrderFormContext();
  const { facility, expectedServiceTimeline, firstVisitSchedulingNotes } = formValues;
  return (
    <Screen navigationType="back" background="content">
      <ScreenScrollView>
        <ScreenTitle>{SchedulingScreenStrings.title}</ScreenTitle>
        <ScreenContent gap={32} isLocked={loading}>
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
