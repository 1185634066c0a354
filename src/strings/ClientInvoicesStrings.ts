export const ClientInvoicesStrings = {
  viewInvoice: 'View',
} as const;
