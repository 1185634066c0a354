import { globalId } from '../globalId';

/** State of a notification on each channel that offers it. Users can't turn off "always". */
type Offer = Partial<Record<'email' | 'push' | 'sms', 'on' | 'off' | 'always'>>;

export type NotificationPreference = { id: string; notificationName: string } & Offer;

const everywhere: Offer = { email: 'on', push: 'on', sms: 'off' };
const emailAndApp: Offer = { email: 'on', push: 'on' };
const emailOnly: Offer = { email: 'on' };
const alwaysByEmail: Offer = { email: 'always', push: 'off' };
const turnedOff: Offer = { email: 'off', push: 'off' };

const kinds: [Offer, string[]][] = [
  [
    everywhere,
    [
      'WorkOrderScheduledNotification',
      'WorkOrderRescheduledNotification',
      'WorkOrderCancelledNotification',
      'WorkOrderTeamMemberAssignmentCreatedNotification',
      'WorkOrderTeamMemberAssignmentReassignedNotification',
      'DeviceAlertNotification',
    ],
  ],
  [
    emailAndApp,
    [
      'WorkOrderTriageNotification',
      'SourcingPartsHoldCreatedNotification',
      'SourcingPartsHoldFulfilledNotification',
      'WorkOrderCompletedNotification',
      'WorkOrderNoteCreatedClientNotification',
      'WorkOrderTeamMemberAssignmentCancelledNotification',
      'WorkOrderTeamMemberAssignmentCompletedNotification',
      'InternalRequestEntersTriageNotification',
      'InternalAppointmentCreatedNotification',
      'WorkOrderSubmittedNotification',
      'DispatchFailedNotification',
      'DispatchFailedClientActionOptionalNotification',
      'DispatchFailedClientActionRequiredNotification',
      'WorkOrderUnassignedNotification',
      'QuoteSelectionNotification',
      'QuoteSpendApprovalNotification',
      'QuoteSpendFinalApprovedNotification',
      'QuoteSpendRejectedNotification',
      'QuoteExpiresSoonNotification',
      'InvitedVendorAcceptedNotification',
      'InvitedVendorDeclinedNotification',
      'UploadInvitedVendorInvoiceNotification',
    ],
  ],
  [
    emailOnly,
    [
      'SummaryOfIncompleteTasksNotification',
      'QuoteReminderNotification',
      'OutstandingInvoicesNotification',
      'MonthlyStatementNotification',
      'VendorInviteAcceptedNotification',
      'VendorInviteDeclinedNotification',
      'VendorInviteExpiryMailer',
    ],
  ],
  [
    alwaysByEmail,
    [
      'WorkOrderInvoicesReadyForApprovalNotification',
      'WorkOrderInvoicesReadyForPaymentNotification',
      'WorkOrderPaidNotification',
      'BatchInvoicePaymentSummaryNotification',
    ],
  ],
  [
    turnedOff,
    [
      'WorkOrderDisputedNotification',
      'WorkOrderDisputeResolvedNotification',
      'WorkOrderReviewsNotification',
      'QuoteExpiredNotification',
      'QuoteRemovedNotification',
      'AwaitingInvoiceProcessingNotification',
      'FavouriteVendorInviteNoResponseNotification',
      'SupportRequestReceivedNotification',
      'SupportRequestResolvedNotification',
    ],
  ],
];

/** Returns the notification settings that a user starts with. */
export const createNotificationPreferences = (userKey: number): NotificationPreference[] =>
  kinds
    .flatMap(([offer, names]) => names.map((notificationName) => ({ notificationName, ...offer })))
    .map((preference, index) => ({
      id: globalId('UserNotificationPreference', userKey * 100 + index),
      ...preference,
    }));
