import { type ReactNode, useState } from 'react';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { AddCircle } from '../icons/AddCircle';
import { SubtractCircle } from '../icons/SubtractCircle';
import { PressableOpacity } from '../PressableOpacity';
import { Typography } from '../Typography';
import { Card } from './Card';
import { Column } from './Column';
import { Divider } from './Divider';

type Props = { title: string; description?: string; trackingId?: string; children: ReactNode };

/** A card of which only the heading shows until it is pressed. */
export function AccordionHeader({ title, description, trackingId, children }: Props) {
  const reportClick = useClickReport();
  const [expanded, setExpanded] = useState(false);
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
          <Typography role="heading4">{title}</Typography>
          {description ? (
            <Typography role="body-small" color="subdued">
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
        </>
      )}
    </Card>
  );
}
