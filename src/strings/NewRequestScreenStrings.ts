export const NewRequestScreenStrings = {
  title: 'New Request',
  triageTitle: 'Triage Work Order',
  vendorRequestLabel: 'Request Service from a Vendor',
  vendorRequestDescription: 'Request a vendor to come on-site. This includes emergency work orders.',
  assignToStaffLabel: 'Assign to Staff Member',
  assignToStaffDescription: 'Create and assign a work order to staff members.',
  triageRequestLabel: 'Submit Work Order for Triage',
  triageRequestDescription: 'Create a work order for your manager to review.',
  otherRequests: {
    title: 'Other Requests',
    description: 'New maintenance plan or large project requests.',
  },
  maintenancePlanRequestLabel: 'Set Up New Preventative Maintenance',
  maintenancePlanRequestDescription: 'Request to get quotes and set up recurring maintenance services.',
  capexProjectRequestLabel: 'Large Project Request',
  capexProjectRequestDescription: 'Request quotes for a larger capital expense project or renovation.',
  vendorTriageRequestDescription:
    'Send a request to your manager for a vendor to come on-site. This includes emergency work orders.',
  assignToStaffTriageDescription:
    'Create a work order for your manager to review before sending to staff members.',
  triageRequestTitle: 'Create Request for Triage',
  editTitle: 'Change Request Type',
  legacy_vendorRequestLabel: 'Vendor Request',
  legacy_vendorRequestDescription: 'Submit a work order to a vendor.',
  legacy_vendorTriageRequestDescription:
    'Create a work order for your manager to review before sending to a vendor.',
  quoteRequestLabel: 'Quote First Request',
  quoteRequestDescription: 'Get an estimate from a vendor prior to any work being started.',
  quoteTriageRequestDescription:
    'Request an estimate from a vendor. Your manager will review your submission.',
  emergencyRequestLabel: 'Emergency Request',
  emergencyRequestDescription: 'Request for a vendor to come onsite as soon as possible.',
  emergencyTriageRequestDescription:
    'Create an emergency work order for your manager to review before sending to a vendor.',
} as const;
