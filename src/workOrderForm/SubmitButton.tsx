import { useEffect } from 'react';
import { Button } from '#/components/Button';
import { type TimelineToValidate, useValidateTimeline } from './useValidateTimeline';

type Props = TimelineToValidate & {
  disabled?: boolean;
  loading?: boolean;
  /** False where the timeline has not changed. */
  shouldValidateTimeline?: boolean;
  /** What is sent is settled from the press on: the fields hold still meanwhile. */
  onBusyChange?(isBusy: boolean): void;
  /** The label. */
  children: string;
};

/** Sends a work order, once its timeline is known to hold. */
export function SubmitButton({
  disabled,
  loading = false,
  shouldValidateTimeline = true,
  onBusyChange,
  children,
  ...timeline
}: Props) {
  const { validateTimeline, isValidatingTimeline } = useValidateTimeline();
  useEffect(() => onBusyChange?.(isValidatingTimeline), [isValidatingTimeline]);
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
