import { Children, type ReactNode } from 'react';
import { Row } from './layout/Row';
import { Typography } from './Typography';

/** Shows chips in as many lines as they need, or a dash if there are none. */
export function ChipList({ children }: { children?: ReactNode }) {
  const chips = Children.toArray(children).filter((chip) => chip !== '');
  if (!chips.length) return <Typography role="body">—</Typography>;
  return (
    <Row flexWrap="wrap" gap={8}>
      {chips}
    </Row>
  );
}
