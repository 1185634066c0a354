import type { ReactNode } from 'react';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { Touchable } from '../Touchable';

type Props = { marginTop?: number; marginBottom?: number; trackingId?: string; children?: ReactNode };

/** A block of a page. It reports taps outside of its controls, because they show where users expect something. */
export function Section({ marginTop = 32, marginBottom = 0, trackingId, children }: Props) {
  const reportClick = useClickReport();

  const report = () =>
    reportClick({ trackingId, elementType: ClickElementType.SECTION, option: null, link: null, label: '' });

  return (
    <Touchable accessible={false} tabIndex={-1} onPress={report} style={{ marginTop, marginBottom }}>
      {children}
    </Touchable>
  );
}
