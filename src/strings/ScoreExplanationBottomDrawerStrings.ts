export const ScoreExplanationBottomDrawerStrings = {
  title: 'How is the vendor score calculated?',
  listTitle: 'The score is calculated based on:',
  listItem1Title: 'Speed.',
  listItem1:
    'Measures how quickly the vendor accepts or declines a job, arrives on site, and provides quotes.',
  listItem2Title: 'Quality and consistency.',
  listItem2: 'Measures the vendor’s dispute rate, customer reviews, and first time fix rate.',
  listItem3Title: 'Responsiveness.',
  listItem3: 'Measures how often the vendor provides updates on a work order via the Tavo platform.',
  dismissLabel: 'Got It',
  viewHelpCenterLabel: 'View Help Center Article',
} as const;
