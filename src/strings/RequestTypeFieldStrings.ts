export const RequestTypeFieldStrings = {
  label: 'Request Type',
  vendorRequest: 'Vendor Request',
  assignedToStaff: 'Assign To Staff Member',
} as const;
