import { useState } from 'react';
import { AnalyticsContextProvider } from '#/analytics/AnalyticsContextProvider';
import { Button } from '#/components/Button';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { Calendar } from '#/components/icons/Calendar';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import type { ChooseNewSchedulingTimelineParams } from '#/navigation/useUtilityScreens';
import { crashReports } from '#/platform/crashReports';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { ChooseNewSchedulingTimelineScreenStrings as Strings } from '#/strings/ChooseNewSchedulingTimelineScreenStrings';
import { SchedulingTimelineFieldsStrings } from '#/strings/SchedulingTimelineFieldsStrings';
import { useTheme } from '#/theme/ThemeProvider';
import { ExpectedServiceTimelineField } from './ExpectedServiceTimelineField';
import { type ExpectedServiceTimelineOption, formatExpectedServiceTimeline } from './expectedServiceTimeline';

/** Asks for another timeline where the chosen one has run out before the work order was sent. */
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
  const [isBusy, setBusy] = useState(false);

  const submit = async () => {
    if (!timeline || isBusy) return;
    setBusy(true);
    try {
      await onSubmit({ expectedServiceTimeline: timeline, firstVisitSchedulingNotes: notes }, () => close());
    } catch (error) {
      crashReports.captureException(error);
    }
    setBusy(false);
  };

  return (
    <AnalyticsContextProvider value={{ originalTimeline: original.key, newTimeline: timeline?.key }}>
      <Screen navigationType="dismiss" background="content">
        <ScreenScrollView>
          <ScreenTitle>{Strings.title}</ScreenTitle>
          <ScreenContent gap={24}>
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
            <ExpectedServiceTimelineField
              facilityId={facilityId}
              label={Strings.newTimelineLabel}
              optionsTitle={SchedulingTimelineFieldsStrings.timelineOptionsTitle}
              value={timeline}
              onChange={setTimeline}
            />
            <TextAreaField
              label={SchedulingTimelineFieldsStrings.notesLabel}
              helperText={SchedulingTimelineFieldsStrings.notesHelperText}
              numberOfLines={4}
              value={notes}
              onChange={setNotes}
            />
          </ScreenContent>
        </ScreenScrollView>
        <AnchoredFrame>
          <Button
            trackingId="expired_expected_service_timeline_updated"
            disabled={!timeline}
            loading={isBusy}
            showLoadingSpinner
            onPress={submit}
          >
            {Strings.submit}
          </Button>
        </AnchoredFrame>
      </Screen>
    </AnalyticsContextProvider>
  );
}
