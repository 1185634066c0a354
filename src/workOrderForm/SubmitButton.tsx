import { Button } from '#/components/Button';
import type { TimelineToValidate, useValidateTimeline } from './useValidateTimeline';

type Props = TimelineToValidate & {
  /** Pass this and `isBusy` from the form's own `useValidateTimeline`. The form locks its fields while it is busy. */
  validateTimeline: ReturnType<typeof useValidateTimeline>['validateTimeline'];
  isBusy: boolean;
  disabled?: boolean;
  /** False if the timeline hasn't changed. */
  shouldValidateTimeline?: boolean;
  /** The label. */
  children: string;
};

/** Sends a work order after checking that its timeline is still available. */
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
      // Without an arrival time, the timeline isn't checked.
      validateTimeline(shouldValidateTimeline ? timeline : { ...timeline, expectedArrivalTime: null })
    }
  >
    {children}
  </Button>
);
