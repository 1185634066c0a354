import { Children, isValidElement, type ReactNode } from 'react';

/** Returns all texts inside of a React node, in reading order. */
export function getTextOfNode(node: ReactNode): string {
  return Children.toArray(node)
    .map((child) => {
      if (!isValidElement<{ children?: ReactNode }>(child)) return String(child);
      return getTextOfNode(child.props.children);
    })
    .filter(Boolean)
    .join(' ');
}
