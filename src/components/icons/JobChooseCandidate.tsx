/*
 * Cuts the shoulder curve short at x 12, beside a check mark.
 */
import { createIcon } from './createIcon';

export const JobChooseCandidate = createIcon('JobChooseCandidate', {
  lines:
    'M10 4a3.75 3.75 0 1 0 0 7.5a3.75 3.75 0 0 0 0-7.5ZM3 20.25V19.5a7 7 0 0 1 9-6.7M14 17.75l2.5 2.5L21 15',
});
