import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { StatusStrings } from '#/strings/StatusStrings';
import {
  InternalWorkOrderStepName,
  StatusHelper,
  type StepName,
  WorkOrderHelper,
  type WorkOrderState,
  WorkOrderStepName,
} from './StatusHelper';

/** What of a work order its status line tells. */
export type StatusDetails = WorkOrderState & {
  holdReason?: string | null;
  completedOn?: string | null;
  appointment?: { startsAt?: string | null; endsAt?: string | null; fulfilledAt?: string | null } | null;
  facility: { timezone: string };
  canApproveInvoices: boolean;
};

/** "Mar 5 (9am - 12pm EST)", on the clocks of the facility. */
function getVisitWindow({ appointment, facility }: StatusDetails): string {
  const { startsAt, endsAt, fulfilledAt } = appointment ?? {};
  const write = (time: typeof startsAt, pattern: string) =>
    formatTimestamp(time, pattern, { timeZone: facility.timezone });
  const startDay = write(startsAt, TimestampFormat.MONTH_DAY);
  const endDay = write(endsAt, TimestampFormat.MONTH_DAY);
  if (!startDay || !endDay || fulfilledAt) return '';

  const from = write(startsAt, TimestampFormat.HOUR);
  const to = write(endsAt, TimestampFormat.HOUR_ZONED);
  return startDay === endDay ? `${startDay} (${from} - ${to})` : `${startDay} ${from} - ${endDay} ${to}`;
}

const stepSubtitles: { [step in StepName]?: (workOrder: StatusDetails) => string } = {
  [WorkOrderStepName.SUBMITTED]: () => StatusStrings.submittedSubtitle,
  [WorkOrderStepName.SCHEDULED]: getVisitWindow,
  [WorkOrderStepName.COMPLETED]: ({ completedOn }) =>
    formatTimestamp(completedOn, TimestampFormat.MONTH_DAY_TIME),
  [WorkOrderStepName.INVOICED]: ({ canApproveInvoices }) =>
    canApproveInvoices ? StatusStrings.invoicedNeedApprove : StatusStrings.invoicedNeedPay,
  [WorkOrderStepName.PAID]: () => StatusStrings.paidSubtitle,
  [WorkOrderStepName.CANCELLED]: () => WorkOrderStepName.CANCELLED,
  [InternalWorkOrderStepName.TRIAGE]: () => StatusStrings.triageSubtitle,
  [InternalWorkOrderStepName.ASSIGNED]: () => StatusStrings.assignedSubtitle,
};

/** What the status line adds to the status; an empty text where there is nothing to add. */
export function getWorkOrderStatusSubtitle(workOrder: StatusDetails): string {
  if (workOrder.onHold && workOrder.holdReason) {
    return WorkOrderHelper.getFormattedHoldReason(workOrder.holdReason);
  }
  return stepSubtitles[StatusHelper.getCurrentStepName(workOrder)]?.(workOrder) ?? '';
}
