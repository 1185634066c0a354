import { createIcon } from './createIcon';

export const MaterialTileRoof = createIcon('MaterialTileRoof', {
  lines:
    'M6 3.5h12l3 7a3 3 0 0 1-6 0a3 3 0 0 1-6 0a3 3 0 0 1-6 0ZM10 3.5l-1 7M14 3.5l1 7M4.5 13.5V17a2.5 2.5 0 0 0 5 0a2.5 2.5 0 0 0 5 0a2.5 2.5 0 0 0 5 0V13.5M9.5 13.5V17M14.5 13.5V17',
});
