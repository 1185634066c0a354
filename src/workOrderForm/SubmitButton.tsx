import { Button } from '#/components/Button';
import type { TimelineToValidate, useValidateTimeline } from './useValidateTimeline';

type Props = TimelineToValidate & {
  /** Both are the form's, which holds still as long as it is busy. */
  validateTimeline: ReturnType<typeof useValidateTimeline>['validateTimeline'];
  isBusy: boolean;
  disabled?: boolean;
  /** False where the timeline has not changed. */
  shouldValidateTimeline?: boolean;
  /** The label. */
  children: string;
};

/** Sends a work order, once its timeline is known to hold. */
export const SubmitButton = ({
  validateTimeline,
  isBusy,
  disabled,
  shouldValidateTimeline = true,
  children,
  ...timeline
}: Props) => (
  <Button
    disabled={disabled}
    loading={isBusy}
    showLoadingSpinner
    onPress={() =>
      // Without an arrival there is nothing to ask about.
      validateTimeline(shouldValidateTimeline ? timeline : { ...timeline, expectedArrivalTime: null })
    }
  >
    {children}
  </Button>
);
