import type { DocumentNode } from '@apollo/client';
import { type ComponentProps, useRef, useState } from 'react';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { type Ask, NoLongerPossible } from '#/screen/changeRequests';
import { useChange } from '#/screen/useChange';
import { AppointmentSelectionScreenStrings } from '#/strings/AppointmentSelectionScreenStrings';
import { isStaffAtWork } from '../staff/isStaffAtWork';
import { AppointmentSelectionScreen } from './AppointmentSelectionScreen';
import {
  Facility_InternalScheduling_GetAppointmentDocument as GetAppointment,
  Facility_AppointmentScreen_RescheduleInternalAppointmentDocument as Reschedule,
  Facility_AppointmentScreen_ScheduleInternalAppointmentDocument as Schedule,
} from './InternalSchedulingScreen.generated';

type CalendarProps = ComponentProps<typeof AppointmentSelectionScreen>;

/** The work to schedule. If there is a current appointment, the user moves it. */
export type InternalSchedulingParams = Pick<
  CalendarProps,
  'facility' | 'workOrderTitle' | 'assignedUsers' | 'startingDate'
> & {
  workOrderId: string;
  internalRequestId: string;
  currentAppointmentId?: string | null;
  /** The day of the current appointment. */
  internalAppointmentDate?: string;
};

type Props = InternalSchedulingParams & {
  /** Queries of the screens behind this one that show the work order. */
  refetch?: readonly DocumentNode[];
  /** Opens another screen instead of going back. */
  onScheduled?(): void;
};

/** Sets or moves the day on which the organization's own staff does the work. */
export function InternalSchedulingScreen({
  workOrderId,
  internalRequestId,
  currentAppointmentId,
  internalAppointmentDate,
  refetch,
  onScheduled,
  ...calendar
}: Props) {
  const [day, setDay] = useState(internalAppointmentDate);
  const { run, isBusy } = useChange();
  const close = useCloseScreen();
  const isMoving = Boolean(currentAppointmentId);
  /** Days that were sent from here. One of them may be saved, although its response got lost. */
  const sentDays = useRef(new Set<string>());

  const schedule = async (date: string) => {
    const variables = { input: { internalRequestId, date } };
    const readCurrentDay = async (ask: Ask) => {
      const { workOrder } = await ask(GetAppointment, { id: workOrderId }, [
        'workOrder.internalRequest.currentAppointment.date',
      ]);
      return workOrder?.internalRequest?.currentAppointment?.date;
    };
    const isDone = await run(
      async (send, ask) => {
        if (isMoving) {
          const once = { isAlreadySaved: async (ask: Ask) => (await readCurrentDay(ask)) === date };
          return send(Reschedule, variables, once);
        }
        const currentDay = await readCurrentDay(ask);
        if (currentDay === date) return;
        // A colleague was faster.
        if (currentDay && !sentDays.current.has(currentDay)) throw new NoLongerPossible();
        sentDays.current.add(date);
        return currentDay ? send(Reschedule, variables) : send(Schedule, variables);
      },
      { refetch, isPossible: isStaffAtWork(workOrderId) },
    );
    if (isDone) close(onScheduled);
  };

  return (
    <AppointmentSelectionScreen
      {...calendar}
      internalRequestId={internalRequestId}
      internalAppointmentDate={day}
      setInternalAppointmentDate={setDay}
      primaryActionLabel={
        isMoving
          ? AppointmentSelectionScreenStrings.rescheduleLabel
          : AppointmentSelectionScreenStrings.scheduleLabel
      }
      disablePrimaryAction={isBusy}
      onPrimaryAction={() => day && schedule(day)}
    />
  );
}
