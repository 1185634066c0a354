export const AskABoutQuoteString = {
  header: 'Ask About Quote',
  description: 'Send a note to the vendor inquiring about the quote.',
  listTitle: 'How can the vendor help? *',
  smallLabel: 'What would you like to ask the vendor regarding the quote?',
  sendNoteButton: 'Send Note',
  textLabel: 'Note to Vendor *',
  messageHeader: 'Question about quote\n{0}: {1}',
} as const;
