import { SelectorField } from '#/components/fields/SelectorField';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { ExpectedServiceTimeline } from '#/graphql/schema.generated';
import { useQueryResultToRefresh } from '#/screen/Screen';
import { ExpectedServiceTimelineFieldStrings as Strings } from '#/strings/ExpectedServiceTimelineFieldStrings';
import { format } from '#/strings/StringTable';
import { useFacility_ExpectedServiceTimelineField_GetExpectedServiceTimelinesQuery } from './ExpectedServiceTimelineField.generated';
import type { ExpectedServiceTimelineOption } from './expectedServiceTimeline';
import { FieldWhenLoaded } from './FieldWhenLoaded';

type Props = {
  facilityId: string | undefined;
  label: string;
  helperText?: string;
  optionsTitle?: string;
  optionsDescription?: string;
  value: ExpectedServiceTimelineOption | null;
  onChange(timeline: ExpectedServiceTimelineOption): void;
  disabled?: boolean;
};

/** Lets the user choose how soon a vendor should come to a facility. */
export function ExpectedServiceTimelineField({ facilityId = '', ...selector }: Props) {
  const result = useFacility_ExpectedServiceTimelineField_GetExpectedServiceTimelinesQuery({
    variables: { facilityId },
    skip: !facilityId,
  });
  useQueryResultToRefresh(result);

  return (
    <FieldWhenLoaded
      label={selector.label}
      result={{ ...result, loading: result.loading || !facilityId }}
      value={result.data?.expectedServiceTimelines}
    >
      {(timelines) => (
        <SelectorField
          {...selector}
          options={timelines}
          // A disabled field shows the timeline that was agreed. This isn't marked as unavailable, even if it has
          // expired.
          getOptionText={(timeline) => (
            <TimelineOption timeline={selector.disabled ? { ...timeline, isValid: true } : timeline} />
          )}
          shouldDisableOption={({ isValid }) => !isValid}
        />
      )}
    </FieldWhenLoaded>
  );
}

function TimelineOption({ timeline }: { timeline: ExpectedServiceTimelineOption }) {
  return (
    <Column gap={4}>
      <Typography role="body" color={timeline.isValid ? 'default' : 'disabled'}>
        {timeline.label}
      </Typography>
      <TimelineSubtext timeline={timeline} />
    </Column>
  );
}

function TimelineSubtext({
  timeline: { key, isValid, expectedArrivalTimestamp },
}: {
  timeline: ExpectedServiceTimelineOption;
}) {
  if (key === ExpectedServiceTimeline.Asap) {
    return (
      <Typography role="body-small-bold" color="critical">
        {Strings.asapOptionSubtext}
      </Typography>
    );
  }
  if (!isValid) {
    return (
      <Typography role="body-small" color="disabled">
        {key === ExpectedServiceTimeline.SameDay
          ? Strings.sameDayInvalidOptionSubtext
          : Strings.defaultInvalidOptionSubtext}
      </Typography>
    );
  }
  if (!expectedArrivalTimestamp) return null;
  return (
    <Typography role="body-small" color="subdued">
      {format(
        Strings.defaultOptionSubtext,
        formatTimestamp(expectedArrivalTimestamp, TimestampFormat.TIME_DATE_ZONED),
      )}
    </Typography>
  );
}
