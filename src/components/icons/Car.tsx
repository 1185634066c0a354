import { createIcon } from './createIcon';

export const Car = createIcon('Car', {
  lines:
    'M5 17H4.5A1.5 1.5 0 0 1 3 15.5v-2.25a2 2 0 0 1 1.5-1.95L6.5 10.75L8.4 7a2 2 0 0 1 1.8-1.1h4.3A2 2 0 0 1 16.2 6.9l2 3.85l1.45 0.5A2 2 0 0 1 21 13.15V15.5A1.5 1.5 0 0 1 19.5 17H19M9 17h6M6.5 10.75h11.7M7 15a2 2 0 1 0 0 4a2 2 0 0 0 0-4ZM17 15a2 2 0 1 0 0 4a2 2 0 0 0 0-4Z',
});
