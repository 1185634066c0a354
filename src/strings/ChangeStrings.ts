export const ChangeStrings = {
  refused: "This couldn't be done.",
  // A colleague, or an earlier attempt of the user's own, was faster.
  noLongerPossible: 'This work order has moved on meanwhile. That is no longer possible.',
  choicesNotSent: 'This work order has moved on meanwhile. Your latest choices were not sent.',
  earlierAttemptMade: 'An earlier attempt has gone through after all. Your latest changes were not sent.',
  supportNotPossible: "Support can't be requested for this work order now.",
} as const;
