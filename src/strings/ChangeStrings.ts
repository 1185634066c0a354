export const ChangeStrings = {
  refused: "This couldn't be done.",
  // A colleague, or an earlier attempt of the user's own, was faster.
  noLongerPossible: 'That is no longer possible: the work order has changed meanwhile, or your rights have.',
  choicesNotSent: 'This work order has moved on meanwhile. Your latest choices were not sent.',
  earlierAttemptMade: 'An earlier attempt has gone through after all. Your latest changes were not sent.',
  supportNotPossible: "Support can't be requested for this work order now.",
} as const;
