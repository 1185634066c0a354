import type { ReactNode } from 'react';

/** Whether a value has nothing to show. A list that contains only empty entries isn't empty. */
export const isEmptyContent = (content: ReactNode): boolean =>
  content === '' || content == null || content === false || (Array.isArray(content) && content.length === 0);
