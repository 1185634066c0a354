import { useLegacyClickReport } from '#/analytics/useClickReport';
import { ContactButton } from '#/components/ContactButton';
import { Banner } from '#/components/feedback/Banner';
import { Row } from '#/components/layout/Row';
import { LoginScreenContentStrings } from '#/strings/LoginScreenContentStrings';

export function LoginHelpBanner() {
  const reportLegacyClick = useLegacyClickReport();
  const report = (trackingId: string) => reportLegacyClick({ trackingId });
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
