export const HomeScreenStrings = {
  internalWorkOrder: 'Internal Work Order',
  tavoWorkOrder: 'Tavo Work Order',
  headerTitle: 'Work Orders',
  suspendedTitle:
    'This account has been suspended due to unpaid invoices. You will not be able to submit any work orders. Pay your invoices to resume access or contact your account manager.',
  noteCount: '{0} note',
  noteCount_plural: '{0} notes',
  newRequestButton: 'New Request',
  impersonation: 'You ({0}) are impersonating {1}',
  switchUser: 'Switch User',
} as const;
