import { Children, type ReactNode } from 'react';
import { Column } from './Column';
import { Row } from './Row';

type Props = { orientation?: 'column' | 'row'; children?: ReactNode };

/** Buttons that belong together: one below the other, or side by side in equal widths. */
export function ButtonGroup({ orientation = 'column', children }: Props) {
  if (orientation === 'column') return <Column gap={8}>{children}</Column>;
  return (
    <Row gap={8}>{Children.map(children, (child) => (child ? <Column flex={1}>{child}</Column> : null))}</Row>
  );
}
