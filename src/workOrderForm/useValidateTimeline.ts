import { useNavigation } from '@react-navigation/native';
import type { ExpectedServiceTimeline } from '#/graphql/schema.generated';
import { useUtilityScreens } from '#/navigation/useUtilityScreens';
import { ChangeRefused } from '#/screen/changeRequests';
import { useChange } from '#/screen/useChange';
import type { NewSchedulingTimeline } from './newSchedulingTimeline';
import { Facility_SubmitButton_GetIsExpectedServiceTimelineValidDocument as GetIsTimelineValid } from './SubmitButton.generated';

export type TimelineToValidate = {
  facilityId: string;
  expectedServiceTimeline: ExpectedServiceTimeline | null | undefined;
  /** Without one the timeline can't run out. */
  expectedArrivalTime: string | null | undefined;
  schedulingNotes: string | null | undefined;
  onTimelineValid(): unknown;
  /** Given what the user chose instead, on a screen that `close` closes. It is busy until a promise settles. */
  onTimelineInvalid(choice: NewSchedulingTimeline, close: () => void): unknown;
};

/**
 * Asks whether a timeline can still be had, and for another one if it can't, before a work order goes out with
 * it. It is busy until the work order is sent, also from the screen on which another timeline was chosen: all of
 * it is one change of the form.
 */
export function useValidateTimeline() {
  const { run, isBusy } = useChange();
  const navigation = useNavigation();
  const { showChooseNewSchedulingTimeline } = useUtilityScreens();

  const validateTimeline = ({
    facilityId,
    expectedServiceTimeline,
    expectedArrivalTime,
    schedulingNotes,
    onTimelineValid,
    onTimelineInvalid,
  }: TimelineToValidate) =>
    run(async (_, ask) => {
      if (!expectedServiceTimeline || !expectedArrivalTime) return onTimelineValid();
      const { isExpectedServiceTimelineValid } = await ask(GetIsTimelineValid, {
        facilityId,
        expectedServiceTimeline,
        firstVisitExpectedArrivalTime: expectedArrivalTime,
      });
      if (isExpectedServiceTimelineValid ?? true) return onTimelineValid();
      // Who has left meanwhile is told that nothing was sent.
      if (!navigation.isFocused()) throw new ChangeRefused();
      showChooseNewSchedulingTimeline({
        facilityId,
        initialExpectedServiceTimeline: {
          key: expectedServiceTimeline,
          expectedArrivalTimestamp: expectedArrivalTime,
        },
        initialFirstVisitSchedulingNotes: schedulingNotes ?? '',
        onSubmit: (choice, close) =>
          run(async () => onTimelineInvalid(choice, close), { subject: 'another timeline' }),
      });
    });

  return { run, validateTimeline, isBusy };
}
