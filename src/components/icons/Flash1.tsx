/*
 * Gives the lightning bolt as a solid, slightly taller than Flash's area.
 */
import { createIcon } from './createIcon';

export const Flash1 = createIcon('Flash1', { solid: 'M13.5 2L5 13.5L10.75 13.5L9.75 22L19 10L13 10Z' });
