/** Texts by the service's name for each notification. */
export const UserNotificationDescription = {
  WorkOrderScheduledNotification: 'Alerts you when a visit has been scheduled.',
  WorkOrderRescheduledNotification: 'Alerts you when a visit has been rescheduled.',
  SourcingPartsHoldCreatedNotification: 'Alerts you when a vendor indicates that a work order needs parts.',
  SourcingPartsHoldFulfilledNotification:
    'Alerts you when a vendor has received the parts required for a work order.',
  WorkOrderCompletedNotification: 'Alerts you when a work order issue has been resolved.',
  WorkOrderCancelledNotification: 'Alerts you when a work order is cancelled.',
  WorkOrderDisputedNotification:
    "Alerts you when a work order has been disputed and when it's been resolved.",
  WorkOrderTriageNotification:
    'Alerts you when a work order is submitted for internal review and needs to be triaged.',
  WorkOrderTeamMemberAssignmentNotification: 'Alerts you when a work order is assigned to you.',
  PostSourcingPartsUpdatedNotification:
    'Alerts you when request for an update on parts has been sent to a vendor.',
  WorkOrderRejectedNotification:
    'Alerts you when a work order you submitted for internal review is rejected.',
  WorkOrderSubmittedNotification: 'Alerts you when a work order has been submitted to a vendor.',
  WorkOrderDisputeResolvedNotification: 'Alerts you when a disputed work order has been resolved.',
  DispatchFailedClientActionOptionalNotification:
    'Alerts you when the vendor you selected does not respond to your request in the given time.',
  DispatchFailedClientActionRequiredNotification:
    'Alerts you when the vendor you selected declines to take on the work order.',
  DispatchFailedNotification:
    'Alerts you when Tavo has taken over assigning a vendor to your work order due to vendors not responding.',
  WorkOrderUnassignedNotification: 'Alerts you when a vendor has been unassigned from a work order.',
  WorkOrderReviewsNotification: 'Alerts you when you can leave a service review for a work order.',
  QuoteReminderNotification:
    'Reminder sent Monday, Wednesday & Friday if you have any outstanding quotes needing action.',
  QuoteSelectionNotification: 'Alerts you when a work order quote has been selected.',
  QuoteRemovedNotification: 'Alerts you when a work order quote has been removed.',
  QuoteSpendApprovalNotification: 'Alerts you when a work order quote has been approved.',
  QuoteSpendFinalApprovedNotification: "Alerts you when a work order's spend has been approved.",
  QuoteSpendRejectedNotification: 'Alerts you when a work order quote has been rejected.',
  QuoteExpiredNotification: 'Alerts you when a work order quote has been expired.',
  WorkOrderInvoicesReadyForApprovalNotification: 'Alerts you when an invoice is awaiting your approval.',
  AwaitingInvoiceProcessingNotification: 'Alerts you when Tavo has received an invoice and is processing it.',
  WorkOrderInvoicesReadyForPaymentNotification: 'Alerts you when an invoice is ready for payment.',
  BatchInvoicePaymentSummaryNotification: 'Alerts you when your payment has been successful/unsuccessful.',
  OutstandingInvoicesNotification: 'Alerts you of overdue invoices and soon to be overdue invoices.',
  MonthlyStatementNotification:
    "Email alerts sent every month detailing the previous month's transactions and balance.",
  VendorInviteAcceptedNotification:
    'Alerts you when when a vendor has accepted your invite to join the platform.',
  FavouriteVendorInviteNoResponseNotification:
    'Alerts you, if you set up a weekly alert when inviting a vendor, that the vendor has not responded.',
  VendorInviteDeclinedNotification: 'Alerts you when a vendor has declined your invite to join the platform.',
  VendorInviteExpiryMailer:
    "Alerts you after 60 days from when the invitation is sent to inform you of the link's expiry.",
  InvitedVendorAcceptedNotification: 'Alerts you when your invited vendor accepts your service request.',
  InvitedVendorDeclinedNotification: 'Alerts you when your invited vendor declines your service request.',
  UploadInvitedVendorInvoiceNotification:
    'Alerts you when an invoice is needed for the work done by your invited vendor.',
  QuoteExpiresSoonNotification: 'Alerts you 24hrs before a quote expires.',
  WorkOrderNoteCreatedClientNotification: 'Alerts you when a note has been added to a work order.',
  SupportRequestReceivedNotification:
    'Alerts you when your support request has been received by the Tavo team.',
  SupportRequestResolvedNotification:
    'Alerts you when your support request has been resolved by the Tavo team.',
  WorkOrderTeamMemberAssignmentCreatedNotification:
    'Alerts you when an internal work order is assigned to you',
  WorkOrderTeamMemberAssignmentReassignedNotification:
    'Alerts you when an internal work order is unassigned from you',
  WorkOrderTeamMemberAssignmentCancelledNotification:
    'Alerts you when an internal work order assigned to you is cancelled',
  InternalRequestEntersTriageNotification:
    'Alerts you when a team member could not complete the internal work order',
  InternalAppointmentCreatedNotification:
    'Alerts you when a team member schedules an appointment on an internal work order',
  WorkOrderTeamMemberAssignmentCompletedNotification:
    'Alerts you when a team member completes an internal work order',
  SummaryOfIncompleteTasksNotification:
    'Alerts you when an internal work order is completed with incomplete task items',
  DeviceAlertNotification: 'Alerts you when a sensor detects a threshold violation for a piece of equipment.',
} as const;
