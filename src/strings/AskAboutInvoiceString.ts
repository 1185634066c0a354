export const AskAboutInvoiceString = {
  header: 'Ask Vendor About Invoice',
  description: 'Send a note to the vendor inquiring about the invoice.',
  listTitle: 'How can the vendor help? *',
  otherPlaceHolder: 'What would you like to ask the vendor regarding the invoice?',
  sendNoteButton: 'Send Note',
  textLabel: 'Note to Vendor *',
  messageHeader: 'Question about the invoice:\n{0}',
} as const;
