import type { ReactNode } from 'react';
import { AnchoredFrame } from './AnchoredFrame';

export function BaseScreenFooter({ children }: { children?: ReactNode }) {
  return <AnchoredFrame filled={false}>{children}</AnchoredFrame>;
}
