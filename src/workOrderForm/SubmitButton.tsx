import { Button } from '#/components/Button';
import { type TimelineToValidate, useValidateTimeline } from './useValidateTimeline';

type Props = TimelineToValidate & {
  disabled?: boolean;
  loading?: boolean;
  /** False where the timeline has not changed. */
  shouldValidateTimeline?: boolean;
  /** The label. */
  children: string;
};

/** Sends a work order, once its timeline is known to hold. */
export function SubmitButton({
  disabled,
  loading = false,
  shouldValidateTimeline = true,
  children,
  ...timeline
}: Props) {
  const { validateTimeline, isValidatingTimeline } = useValidateTimeline();
  return (
    <Button
      disabled={disabled}
      loading={loading || isValidatingTimeline}
      showLoadingSpinner
      onPress={() => (shouldValidateTimeline ? validateTimeline(timeline) : timeline.onTimelineValid())}
    >
      {children}
    </Button>
  );
}
