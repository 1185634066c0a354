import { MobileLaunch } from '#/components/icons/MobileLaunch';
import { getStorePage, type StoreApp } from '#/platform/getStorePage';
import { openLink } from '#/platform/openLink';
import { AppUpdateStrings } from '#/strings/AppUpdateStrings';
import { FullScreenMessage } from './FullScreenMessage';

/** Replaces the whole app if its version is too old. */
export const LockedOutView = (app: StoreApp) => (
  <FullScreenMessage
    Icon={MobileLaunch}
    title={AppUpdateStrings.update}
    description={AppUpdateStrings.notice}
    buttonLabel={AppUpdateStrings.updateLabel}
    onPress={() => openLink(getStorePage(app))}
  />
);
