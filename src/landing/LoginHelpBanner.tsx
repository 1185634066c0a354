import { EventType } from '#/analytics/events';
import { useTrack } from '#/analytics/useTrack';
import { ContactButton } from '#/components/ContactButton';
import { Banner } from '#/components/feedback/Banner';
import { Row } from '#/components/layout/Row';
import { LoginScreenContentStrings } from '#/strings/LoginScreenContentStrings';

export function LoginHelpBanner() {
  const track = useTrack();
  const report = (trackingId: string) => track(EventType.ButtonClicked, undefined, { trackingId });
  const { needHelpLoggingInLabel, contactTavoLabel, tavoPhoneNumber, tavoEmail } = LoginScreenContentStrings;

  return (
    <Banner title={needHelpLoggingInLabel} subtitle={contactTavoLabel}>
      <Row columnGap={16}>
        <ContactButton
          variant="phone"
          link={tavoPhoneNumber}
          onPress={() => report('login_help_banner_phone')}
        />
        <ContactButton variant="email" link={tavoEmail} onPress={() => report('login_help_banner_email')} />
      </Row>
    </Banner>
  );
}
