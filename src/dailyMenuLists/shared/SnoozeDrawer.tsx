import { Fragment, useState } from 'react';
import { Button } from '#/components/Button';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { Divider } from '#/components/layout/Divider';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { SnoozeButtonStrings } from '#/strings/SnoozeButtonStrings';
import { interpretPeriod, type SnoozePeriod, snoozePeriods } from './snoozePeriods';

type Props = {
  /** The entry to snooze. The drawer is open while this is set. */
  snoozeEntityId?: string;
  onClose(): void;
  setSnooze(period: SnoozePeriod, visibleAt: string, entityId: string): void;
};

/** Asks for how long an entry should be hidden. */
export function SnoozeDrawer({ snoozeEntityId, onClose, setSnooze }: Props) {
  const close = (period?: SnoozePeriod) => {
    if (period && snoozeEntityId) setSnooze(period, interpretPeriod(period), snoozeEntityId);
    onClose();
  };
  return (
    <BottomDrawer
      visible={snoozeEntityId !== undefined}
      title={SnoozeButtonStrings.title}
      fixedHeight={false}
      disableBottomSafeAreaInset
      onDismiss={onClose}
    >
      <PeriodForm onSubmit={close} />
    </BottomDrawer>
  );
}

/** Mounted only while the drawer is open. So closing the drawer discards the choice. */
function PeriodForm({ onSubmit }: { onSubmit(period?: SnoozePeriod): void }) {
  const [chosen, setChosen] = useState<SnoozePeriod>();
  return (
    <>
      {snoozePeriods.map((period) => (
        <Fragment key={period}>
          <DrawerListItem
            label={SnoozeButtonStrings.options[period]}
            isSelected={period === chosen}
            onPress={() => setChosen(period)}
          />
          <Divider />
        </Fragment>
      ))}
      <AnchoredFrame filled={false}>
        <Button onPress={() => onSubmit(chosen)}>{SnoozeButtonStrings.label}</Button>
      </AnchoredFrame>
    </>
  );
}
