/*
 * Puts a flame with a pointed inner notch at the upper right of a handset, both drawn as closed
 * line shapes.
 */
import { createIcon } from './createIcon';

export const SafetyCallFirefighters2 = createIcon('SafetyCallFirefighters2', {
  lines:
    'M4 6.9h2.56l1.44 3.6l-1.84 1.36a9.6 9.6 0 0 0 5.28 5.28L12.8 15.3l3.6 1.44V19.3a1.2 1.2 0 0 1-1.28 1.2A13.2 13.2 0 0 1 2.8 8.18A1.2 1.2 0 0 1 4 6.9ZM16.74 1.75c0.62 2.17 3.41 3.72 3.41 6.82a3.41 3.41 0 0 1-6.82 0c0-1.24 0.62-2.17 1.55-2.94c0 0.93 0.46 1.55 1.08 1.71C15.81 5.16 15.81 3.3 16.74 1.75Z',
});
