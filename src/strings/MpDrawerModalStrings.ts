export const MpDrawerModalStrings = {
  mpMainDrawer: {
    title: 'Save Money with Planned Maintenance',
    subtitle: 'Setting up a planned maintenanace service can help extend your equipment’s lifespan.',
    body: 'Would you like to request a quote for a recurring service?',
    confirmButton: 'I’m Interested!',
    closeButton: 'No thanks',
  },
  mpRequestSentDrawer: {
    title: 'Request sent!',
    subtitle: 'You’ll be hearing from Tavo shortly to kickoff the quoting process.',
    confirmButton: 'Got it!',
  },
} as const;
