/*
 * Places two text strokes of unequal length inside a tailed speech bubble.
 */
import { createIcon } from './createIcon';

export const ConversationText = createIcon('ConversationText', {
  areas: 'M5 4h14a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2h-7l-4.5 4v-4H5a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2Z',
  lines: 'M7.5 8.5h9M7.5 12.5h5.5',
});
