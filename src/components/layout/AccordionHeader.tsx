import { type ReactNode, useState } from 'react';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { AddCircle } from '../icons/AddCircle';
import { SubtractCircle } from '../icons/SubtractCircle';
import { PressableOpacity } from '../PressableOpacity';
import { Typography, type TypographyRole } from '../Typography';
import { Card } from './Card';
import { Column } from './Column';
import { Divider } from './Divider';
import { Row } from './Row';

type Props = {
  title: string;
  titleRole?: TypographyRole;
  description?: string;
  beforeTitle?: ReactNode;
  afterTitle?: ReactNode;
  /** Whether the card is open at first. Later changes have no effect. */
  initialExpanded?: boolean;
  trackingId?: string;
  /** Shown below the content while the card is open. */
  footer?: ReactNode;
  children: ReactNode;
};

/** A card that shows only its heading until the user presses it. */
export function AccordionHeader({
  title,
  titleRole = 'heading4',
  description,
  beforeTitle,
  afterTitle,
  initialExpanded = false,
  trackingId,
  footer,
  children,
}: Props) {
  const reportClick = useClickReport();
  const [expanded, setExpanded] = useState(initialExpanded);
  const ToggleIcon = expanded ? SubtractCircle : AddCircle;

  const toggle = () => {
    reportClick({
      trackingId,
      elementType: ClickElementType.ACCORDION,
      option: null,
      link: null,
      label: title,
    });
    setExpanded(!expanded);
  };

  return (
    <Card>
      <PressableOpacity
        onPress={toggle}
        trackingLabel={title}
        aria-expanded={expanded}
        hitSlop={16}
        style={{ flexDirection: 'row', alignItems: 'center', gap: 16 }}
      >
        <Column flex={1} gap={8}>
          <Row alignItems="center">
            {beforeTitle}
            <Typography role={titleRole}>{title}</Typography>
            {afterTitle}
          </Row>
          {description ? (
            <Typography
              role="body-small"
              color="subdued"
              style={beforeTitle ? { marginLeft: 32 } : undefined}
            >
              {description}
            </Typography>
          ) : null}
        </Column>
        <ToggleIcon size={24} color="interactive" />
      </PressableOpacity>
      {expanded && (
        <>
          <Divider />
          {children}
          {footer}
        </>
      )}
    </Card>
  );
}
