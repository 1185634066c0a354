export const characters = {
  bullet: '•',
  emdash: '—',
  triangleUp: '▲',
  triangleDown: '▼',
} as const;
