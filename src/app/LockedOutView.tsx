import { Platform } from 'react-native';
import { MobileLaunch } from '#/components/icons/MobileLaunch';
import { openLink } from '#/platform/openLink';
import { AppUpdateStrings } from '#/strings/AppUpdateStrings';
import { FullScreenMessage } from './FullScreenMessage';

type Props = { iosAppId: string; androidAppId: string };

const getStoreLink = ({ iosAppId, androidAppId }: Props) =>
  Platform.OS === 'android'
    ? `market://details?id=${androidAppId}`
    : `itms-apps://apps.apple.com/app/id${iosAppId}`;

/** Stands in place of the app when its version is too old. */
export const LockedOutView = (props: Props) => (
  <FullScreenMessage
    Icon={MobileLaunch}
    title={AppUpdateStrings.update}
    description={AppUpdateStrings.notice}
    buttonLabel={AppUpdateStrings.updateLabel}
    onPress={() => openLink(getStoreLink(props))}
  />
);
