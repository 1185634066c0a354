/** The app sends the chosen text with the note, as its category. */
export const AskAboutQuoteStringReasonsTitle = {
  changeScope: 'Request to change the scope & get a new quote',
  clarifyPrice: 'Clarification of price',
  clarifyScope: 'Clarification of scope',
} as const;
