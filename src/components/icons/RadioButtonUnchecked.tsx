/*
 * Forms a ring 2 units thick from two same-direction circles, which needs even-odd filling.
 */
import { createIcon } from './createIcon';

export const RadioButtonUnchecked = createIcon('RadioButtonUnchecked', {
  solid: 'M12 2a10 10 0 1 0 0 20a10 10 0 0 0 0-20ZM12 4a8 8 0 1 0 0 16a8 8 0 0 0 0-16Z',
});
