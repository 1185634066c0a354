import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type { WorkOrderEscalationReason, WorkOrderEscalationSourceOrgType } from '../schema.generated';
import type { User } from './users';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** A request for help from the service's support staff. */
export type Escalation = {
  id: string;
  reason: WorkOrderEscalationReason;
  /** The user's own words, if the reason is OTHER. */
  otherReason: string;
  comment: string;
  sourceOrgType: WorkOrderEscalationSourceOrgType;
  createdAt: string;
  escalatedBy: User | null;
  resolvedAt: string | null;
  /** Null if nobody resolved the request. */
  resolvedBy: User | null;
  resolutionComment: string;
  /** Whether a user has removed the request from the daily menu. */
  isDismissed: boolean;
  workOrder: WorkOrder;
};

/** Past requests for support during a long repair, newest first, each with its resolution. */
const pastRequests: [
  reason: WorkOrderEscalationReason,
  otherReason: string,
  comment: string,
  resolutionComment: string,
][] = [
  [
    'PARTS_UPDATE',
    '',
    'The gasket should have been here on Monday. Nobody answers our calls.',
    'The gasket was held up at the warehouse. It is on its way and arrives tomorrow before noon.',
  ],
  ['OTHER', 'The technician left a key in the kitchen', '', 'The vendor picks it up on the next visit.'],
  ['VENDOR_NOT_RESPONSIVE', '', 'Two messages since yesterday, no answer.', ''],
  ['CHANGE_SCHEDULING_TIMELINE', '', '', 'Moved to the next business day, as you asked.'],
];

export function createEscalations(
  { key, age, details }: Source,
  workOrder: WorkOrder,
  findUser: (username: string) => User | null,
): Escalation[] {
  const staff = findUser('staff');
  const create = (index: number, request: Partial<Escalation>): Escalation => ({
    id: globalId('WorkOrderEscalation', key * 100 + index),
    reason: 'OTHER',
    otherReason: '',
    comment: '',
    sourceOrgType: 'CLIENT',
    createdAt: daysAgo(1.2),
    escalatedBy: findUser('manager'),
    resolvedAt: null,
    resolvedBy: null,
    resolutionComment: '',
    isDismissed: false,
    workOrder,
    ...request,
  });

  const current = details.support
    ? [
        create(0, {
          reason: details.support,
          otherReason: details.support === 'OTHER' ? 'Nobody knows whom to send' : '',
          resolvedAt: details.supportEnded ? daysAgo(0.4) : null,
          resolvedBy: details.supportEnded === 'resolved' ? staff : null,
          resolutionComment: details.supportEnded === 'resolved' ? 'They come back and finish it.' : '',
        }),
      ]
    : [];
  const past = pastRequests
    .slice(0, details.pastSupport ?? 0)
    .map(([reason, otherReason, comment, resolutionComment], index) => {
      const askedAt = (age * (index + 1)) / (pastRequests.length + 1);
      return create(index + 1, {
        reason,
        otherReason,
        comment,
        resolutionComment,
        createdAt: daysAgo(askedAt),
        resolvedAt: daysAgo(askedAt - 0.7),
        resolvedBy: staff,
        isDismissed: true,
      });
    });
  return [...current, ...past];
}
