import { useState } from 'react';
import { AnalyticsContextProvider } from '#/analytics/AnalyticsContextProvider';
import { Calendar } from '#/components/icons/Calendar';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { EditorForm } from '#/screen/EditorForm';
import { Screen } from '#/screen/Screen';
import { useChange } from '#/screen/useChange';
import { ChooseNewSchedulingTimelineScreenStrings as Strings } from '#/strings/ChooseNewSchedulingTimelineScreenStrings';
import { useTheme } from '#/theme/ThemeProvider';
import { type ExpectedServiceTimelineOption, formatExpectedServiceTimeline } from './expectedServiceTimeline';
import type { ChooseNewSchedulingTimelineParams } from './newSchedulingTimeline';
import { SchedulingTimelineFields } from './SchedulingTimelineFields';

/** Lets the user choose another timeline if the first one has expired before the work order was sent. */
export function ChooseNewSchedulingTimelineScreen({
  facilityId,
  initialExpectedServiceTimeline: original,
  initialFirstVisitSchedulingNotes,
  onSubmit,
}: ChooseNewSchedulingTimelineParams) {
  const close = useCloseScreen();
  const { surface, border } = useTheme().palette;
  const [timeline, setTimeline] = useState<ExpectedServiceTimelineOption | null>(null);
  const [notes, setNotes] = useState(initialFirstVisitSchedulingNotes);
  const { run, isBusy } = useChange();

  const submit = async () => {
    if (!timeline) return;
    const choice = { expectedServiceTimeline: timeline, firstVisitSchedulingNotes: notes };
    await run(async () => onSubmit(choice, () => close()));
  };

  return (
    <AnalyticsContextProvider value={{ originalTimeline: original.key, newTimeline: timeline?.key }}>
      <Screen navigationType="dismiss" background="content">
        <EditorForm
          title={Strings.title}
          isBusy={isBusy}
          submitLabel={Strings.submit}
          canSubmit={timeline !== null}
          trackingId="expired_expected_service_timeline_updated"
          onSubmit={submit}
        >
          <Typography role="body">{Strings.description}</Typography>
          <Row
            gap={16}
            padding={16}
            borderWidth={1}
            borderRadius={8}
            borderColor={border.default}
            backgroundColor={surface.subdued}
          >
            <Calendar size={24} />
            <Column flex={1} gap={4}>
              <Typography role="body-small-bold">{Strings.originalSchedulingTimelineLabel}</Typography>
              <Typography role="body-small">
                {formatExpectedServiceTimeline(original.key, original.expectedArrivalTimestamp)}
              </Typography>
            </Column>
          </Row>
          <SchedulingTimelineFields
            facilityId={facilityId}
            timelineLabel={Strings.newTimelineLabel}
            timeline={timeline}
            onChangeTimeline={setTimeline}
            notes={notes}
            onChangeNotes={setNotes}
          />
        </EditorForm>
      </Screen>
    </AnalyticsContextProvider>
  );
}
