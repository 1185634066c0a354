import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Card } from '#/components/layout/Card';
import { Divider } from '#/components/layout/Divider';
import { useShadows } from '#/theme/shadows';

type Props = {
  /** What can be done about the entry, at the foot of the card. */
  actionComponent?: ReactNode;
  children?: ReactNode;
};

/** An entry of a daily-menu list. */
export function DailyMenuCard({ actionComponent, children }: Props) {
  const { makeShadow } = useShadows();
  return (
    <Card style={[makeShadow(1), { overflow: 'visible' }]}>
      {children}
      {actionComponent ? (
        <>
          <View style={{ marginHorizontal: -16 }}>
            <Divider />
          </View>
          {actionComponent}
        </>
      ) : null}
    </Card>
  );
}
