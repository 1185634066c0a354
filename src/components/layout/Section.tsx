import type { ReactNode } from 'react';
// biome-ignore lint/style/noRestrictedImports: a tap next to a link must not count as the first one of a double tap
import { Pressable } from 'react-native';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';

type Props = { marginTop?: number; marginBottom?: number; trackingId?: string; children?: ReactNode };

/** A block of a page. It reports taps outside of its controls, because they show where users expect something. */
export function Section({ marginTop = 32, marginBottom = 0, trackingId, children }: Props) {
  const reportClick = useClickReport();

  const report = () =>
    reportClick({ trackingId, elementType: ClickElementType.SECTION, option: null, link: null, label: '' });

  return (
    <Pressable
      accessible={false}
      // Otherwise, TalkBack would read all texts of the section as one.
      importantForAccessibility="no"
      tabIndex={-1}
      onPress={report}
      style={{ marginTop, marginBottom }}
    >
      {children}
    </Pressable>
  );
}
