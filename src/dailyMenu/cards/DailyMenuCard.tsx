import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Card } from '#/components/layout/Card';
import { Divider } from '#/components/layout/Divider';
import { useShadows } from '#/theme/shadows';

type Props = {
  /** The buttons at the bottom of the card. */
  actionComponent?: ReactNode;
  children?: ReactNode;
};

/** The card for an entry in a list of the daily menu. */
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
