/** Texts that the chosen reason writes into the note. */
export const AskAboutQuotetringReasonsSubtitle = {
  changeScope: 'Is it possible to make a change to the quoted scope of work?',
  clarifyPrice: 'Could you please provide additional information around the quoted price?',
  clarifyScope: 'Could you please provide additional information regarding the scope of work?',
} as const;
