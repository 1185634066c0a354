import { createIcon } from './createIcon';

export const Binocular = createIcon('Binocular', {
  lines:
    'M6.5 12a4 4 0 1 0 0 8a4 4 0 0 0 0-8ZM17.5 12a4 4 0 1 0 0 8a4 4 0 0 0 0-8ZM2.9 14.25L5 6.5A2 2 0 0 1 7 5h1a2 2 0 0 1 2 2v9M21.1 14.25L19 6.5A2 2 0 0 0 17 5h-1a2 2 0 0 0-2 2v9M10 9.5h4M10.4 15h3.2',
});
