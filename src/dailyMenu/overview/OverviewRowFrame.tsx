import type { ReactNode } from 'react';
import { Divider } from '#/components/Divider';
import { ChevronRight } from '#/components/icons/ChevronRight';
import { PressableOpacity } from '#/components/PressableOpacity';
import { Row } from '#/components/Row';

type Props = {
  /** Without it, the row leads nowhere. */
  onClick?(): void;
  children: ReactNode;
};

/** The line above a row of the overview, its space, and the sign that it opens something. */
export const OverviewRowFrame = ({ onClick, children }: Props) => (
  <>
    <Divider />
    <PressableOpacity disabled={!onClick} onPress={onClick}>
      <Row alignItems="center" gap={8} padding={16}>
        {children}
        {onClick && <ChevronRight size={24} />}
      </Row>
    </PressableOpacity>
  </>
);
