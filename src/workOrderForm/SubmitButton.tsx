import { Button } from '#/components/Button';
import { useValueRef } from '#/hooks/useValueRef';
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
  // What was typed while the timeline was checked is sent as well.
  const latest = useValueRef(timeline);
  const validate = () =>
    validateTimeline({
      ...timeline,
      onTimelineValid: () => latest.current.onTimelineValid(),
      onTimelineInvalid: (...choice) => latest.current.onTimelineInvalid(...choice),
    });
  return (
    <Button
      disabled={disabled}
      loading={loading || isValidatingTimeline}
      showLoadingSpinner
      onPress={() => (shouldValidateTimeline ? validate() : timeline.onTimelineValid())}
    >
      {children}
    </Button>
  );
}
