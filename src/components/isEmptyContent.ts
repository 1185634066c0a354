import type { ReactNode } from 'react';

/** Whether there is nothing to show as a value. A list counts as content even when all its entries are empty. */
export const isEmptyContent = (content: ReactNode): boolean =>
  content === '' || content == null || content === false || (Array.isArray(content) && content.length === 0);
