import { TextAreaField } from '#/components/fields/TextAreaField';
import { SchedulingTimelineFieldsStrings as Strings } from '#/strings/SchedulingTimelineFieldsStrings';
import { ExpectedServiceTimelineField } from './ExpectedServiceTimelineField';
import type { ExpectedServiceTimelineOption } from './expectedServiceTimeline';

type Props = {
  facilityId: string | undefined;
  timelineLabel?: string;
  timelineHelperText?: string;
  timelineOptionsDescription?: string;
  timeline: ExpectedServiceTimelineOption | null;
  onChangeTimeline(timeline: ExpectedServiceTimelineOption): void;
  notes: string;
  onChangeNotes(notes: string): void;
  disabled?: boolean;
};

/** Fields for the timeline of a visit and for notes about scheduling it. */
export const SchedulingTimelineFields = ({
  facilityId,
  timelineLabel = Strings.timelineLabel,
  timelineHelperText,
  timelineOptionsDescription,
  timeline,
  onChangeTimeline,
  notes,
  onChangeNotes,
  disabled = false,
}: Props) => (
  <>
    <ExpectedServiceTimelineField
      facilityId={facilityId}
      label={timelineLabel}
      helperText={timelineHelperText}
      optionsTitle={Strings.timelineOptionsTitle}
      optionsDescription={timelineOptionsDescription}
      value={timeline}
      onChange={onChangeTimeline}
      disabled={disabled}
    />
    <TextAreaField
      label={Strings.notesLabel}
      helperText={Strings.notesHelperText}
      numberOfLines={4}
      value={notes}
      onChange={onChangeNotes}
      editable={!disabled}
    />
  </>
);
