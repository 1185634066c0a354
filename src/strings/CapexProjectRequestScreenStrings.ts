export const CapexProjectRequestScreenStrings = {
  title: 'Large Project Details',
  emailLabel: 'Email *',
  emailHelperText: 'A Tavo expert will reach out to you upon submission.',
  descriptionLabel: 'Large Project Description *',
  approvedByLabel: 'Approved By',
  approvedByHelperText: 'Did this request require approval? If so, who by?',
  tile: {
    title: 'Large projects we have sourced at highly competitive rates:',
    largeScaleRenovation: 'Large Scale Renovations',
    structuralChanges: 'Structural Changes',
    electricalRewiring: 'Full Electrical Rewiring',
    retiling: 'Facility Retiling',
    roofReplacement: 'Roof Replacement',
    more: 'and more...',
  },
  submitButtonLabel: 'Submit Request',
  successMessage: 'Request submitted. We’ll reach out to discuss next steps.',
} as const;
