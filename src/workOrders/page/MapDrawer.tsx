import { Fragment, useEffect, useState } from 'react';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { Divider } from '#/components/layout/Divider';
import { getMapApps, type MapApp, type Place } from '#/platform/mapApps';
import { openLink } from '#/platform/openLink';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';

type Props = {
  /** The drawer is open while this is set. */
  place: Place | undefined;
  onDismiss(): void;
};

/** Lets the user open a place in one of the phone's map apps. */
export function MapDrawer({ place, onDismiss }: Props) {
  const [apps, setApps] = useState<readonly MapApp[]>([]);
  const isOpen = place !== undefined;
  useEffect(() => {
    if (isOpen) getMapApps().then(setApps);
  }, [isOpen]);

  return (
    <BottomDrawer
      visible={isOpen}
      title={WorkOrderScreenStrings.viewMap}
      fixedHeight={false}
      onDismiss={onDismiss}
    >
      {apps.map((app) => (
        <Fragment key={app.name}>
          <DrawerListItem
            label={app.name}
            onPress={() => {
              if (place) openLink(app.getLink(place));
              onDismiss();
            }}
          />
          <Divider />
        </Fragment>
      ))}
    </BottomDrawer>
  );
}
