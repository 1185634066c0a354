import { useLegacyClickReport } from '#/analytics/useClickReport';
import { ContactButton } from '#/components/ContactButton';
import { Banner } from '#/components/feedback/Banner';
import { WorkOrderScreenStrings as Strings } from '#/strings/WorkOrderScreenStrings';
import type { Facility_ContactBanner_WorkOrderFragment } from './ContactBanner.generated';

type Props = {
  workOrder: Facility_ContactBanner_WorkOrderFragment;
  /** The phone number as the service stores it, without formatting. */
  vendorPhoneNumber: string | null | undefined;
  vendorEmail: string | null | undefined;
  quoteId: string;
};

/** Buttons to call, email or text the vendor of a quote. Renders nothing if the vendor has no phone number. */
export function ContactBanner({ workOrder, vendorPhoneNumber: phone, vendorEmail: email, quoteId }: Props) {
  const reportLegacyClick = useLegacyClickReport();
  if (!phone) return null;

  const report = (trackingId: string) => () =>
    reportLegacyClick({
      workOrderId: workOrder.id,
      clientId: workOrder.facility.clientOrganization.id,
      facilityId: workOrder.facility.id,
      workOrderStatus: workOrder.status,
      workOrderServiceCategory: workOrder.serviceCategory,
      quote_id: quoteId,
      trackingId,
    });

  return (
    <Banner
      style={{ marginTop: 24 }}
      title={Strings.contactBannerTitle}
      subtitle={
        email ? Strings.contactBannerPhoneAndEmailSubtitle : Strings.contactBannerPhoneAndChatSubtitle
      }
    >
      <ContactButton variant="phone" link={phone} onPress={report('ContactBannerPhone')} />
      {email ? (
        <ContactButton variant="email" link={email} onPress={report('ContactBannerEmail')} />
      ) : (
        <ContactButton variant="sms" link={phone} onPress={report('ContactBannerChat')} />
      )}
    </Banner>
  );
}
