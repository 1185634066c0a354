/*
 * Leaves the page outline open at the lower right, where the magnifier circle and handle sit.
 */
import { createIcon } from './createIcon';

export const CommonFileTextSearch = createIcon('CommonFileTextSearch', {
  lines:
    'M11 21H5.5A1.5 1.5 0 0 1 4 19.5v-15A1.5 1.5 0 0 1 5.5 3H13l5 5v1.5M13 3v5h5M7.5 12H10M7.5 8.5H9.5M15.5 12.75a3.25 3.25 0 1 0 0 6.5a3.25 3.25 0 0 0 0-6.5ZM18 18.5l2.75 2.75',
});
