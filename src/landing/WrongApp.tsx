import { LinkText } from '#/components/LinkText';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { getStorePage } from '#/platform/getStorePage';
import { settings } from '#/settings';
import { LoginScreenStrings } from '#/strings/LoginScreenStrings';

const storePage = getStorePage({
  iosAppId: settings.vendorIosAppId,
  androidAppId: settings.vendorAndroidAppId,
});

/** Shows partners of the service a link to their companion app. */
export function WrongApp() {
  return (
    <Column gap={4} paddingVertical={16} paddingHorizontal={24}>
      <Typography role="body-small-colour">{LoginScreenStrings.wrongAppPrompt}</Typography>
      <LinkText trackingId="wrong_app" link={storePage}>
        {LoginScreenStrings.wrongAppButtonLabel}
      </LinkText>
    </Column>
  );
}
