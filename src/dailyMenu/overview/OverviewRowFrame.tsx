import type { ReactNode } from 'react';
import { ChevronRight } from '#/components/icons/ChevronRight';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { PressableOpacity } from '#/components/PressableOpacity';

/** The look of what was counted with other filters. */
export const outdated = { opacity: 0.4 };

type Props = {
  title: string;
  /** Without it, the row leads nowhere. */
  onClick?(): void;
  children: ReactNode;
};

/** The line above a row of the overview, its space, and the sign that it opens something. */
export const OverviewRowFrame = ({ title, onClick, children }: Props) => (
  <>
    <Divider />
    <PressableOpacity disabled={!onClick} onPress={onClick} trackingLabel={title}>
      <Row alignItems="center" gap={8} padding={16}>
        {children}
        {onClick && <ChevronRight size={24} />}
      </Row>
    </PressableOpacity>
  </>
);
