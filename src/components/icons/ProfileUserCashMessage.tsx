/*
 * Leaves the speech bubble open on the side facing the figure, and sets a dollar sign inside it at
 * x 16.75.
 */
import { createIcon } from './createIcon';

export const ProfileUserCashMessage = createIcon('ProfileUserCashMessage', {
  lines:
    'M8 8a3 3 0 1 0 0 6a3 3 0 0 0 0-6ZM2.5 21v-0.5a5.5 5.5 0 0 1 11 0v0.5M12.5 3h7A1.5 1.5 0 0 1 21 4.5v6a1.5 1.5 0 0 1-1.5 1.5H17l-2.5 2.25V12M18.19 6.42C17.9 5.84 17.4 5.56 16.75 5.56c-0.86 0-1.51 0.4-1.51 1.04C15.24 8.08 18.26 6.96 18.26 8.44c0 0.65-0.65 1.01-1.51 1.01c-0.72 0-1.3-0.29-1.51-0.86M16.75 4.62v0.94M16.75 9.44V10.38',
});
