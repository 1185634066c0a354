import type { ReactNode } from 'react';
import type { Icon } from '#/components/icons/createIcon';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';

type Props = {
  Icon?: Icon;
  linkComponent?: ReactNode;
  badgeComponent?: ReactNode;
  informationComponent?: ReactNode;
  children?: ReactNode;
};

/** The top of a card: a link, and below it the most important texts. */
export const PrimaryDetails = ({
  Icon,
  linkComponent,
  badgeComponent,
  informationComponent,
  children,
}: Props) => (
  <Column gap={16}>
    {(linkComponent || badgeComponent || informationComponent) && (
      // On a narrow phone, a long badge moves below the link.
      <Row flexWrap="wrap" justifyContent="space-between" gap={8}>
        <Column flexGrow={1}>{linkComponent}</Column>
        {badgeComponent}
        {informationComponent}
      </Row>
    )}
    {(Icon || children) && (
      <Row gap={8}>
        {Icon && <Icon size={24} />}
        <Column flex={1}>{children}</Column>
      </Row>
    )}
  </Column>
);
