import type { ReactNode } from 'react';
import { ChevronRight } from '#/components/icons/ChevronRight';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { PressableOpacity } from '#/components/PressableOpacity';

type Props = {
  title: string;
  /** If this is missing, the row can't be pressed. */
  onClick?(): void;
  children: ReactNode;
};

/** The frame of a row: a line above it, padding, and an arrow if the row opens something. */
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
