import { createIcon } from './createIcon';

export const BusinessTeamGoal = createIcon('BusinessTeamGoal', {
  lines:
    'M5.5 11a2 2 0 1 0 0 4a2 2 0 0 0 0-4ZM18.5 11a2 2 0 1 0 0 4a2 2 0 0 0 0-4ZM12 9.25a2.25 2.25 0 1 0 0 4.5a2.25 2.25 0 0 0 0-4.5ZM2.5 20.5v-1a3 3 0 0 1 4.5-2.6M21.5 20.5v-1A3 3 0 0 0 17 16.9M7.75 20.5v-0.75a4.25 4.25 0 0 1 8.5 0v0.75M12 6.5V2.5l3.5 1.25L12 5',
});
