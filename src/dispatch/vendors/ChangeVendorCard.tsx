import { Chip } from '#/components/Chip';
import { ChipList } from '#/components/ChipList';
import { SafetyHelmetMine1 } from '#/components/icons/SafetyHelmetMine1';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Text } from '#/components/Text';
import { formatPhoneNumber } from '#/formatting/phone';
import type { FetchVendorProfileQuery } from '#/quotes/ContactBanner.generated';
import { useLocale } from '#/session/MeProvider';
import { WorkOrderScreenStrings as Strings } from '#/strings/WorkOrderScreenStrings';
import { useTheme } from '#/theme/ThemeProvider';

export type VendorContact = NonNullable<FetchVendorProfileQuery['vendorOrganization']>;

type Props = {
  workOrderTitle: string;
  vendor: VendorContact;
  vendorVariant: 'new' | 'cancelled';
};

/** Shows a vendor, and whether it gets the work order or loses it. */
export function ChangeVendorCard({ workOrderTitle, vendor: { name, profile }, vendorVariant }: Props) {
  const { border } = useTheme().palette;
  const locale = useLocale();
  return (
    <Column gap={12} padding={16} borderWidth={1} borderRadius={8} borderColor={border.subdued}>
      <Text fontWeight="500">{workOrderTitle}</Text>
      <ChipList>
        {vendorVariant === 'new' ? (
          <Chip label={Strings.newWorkOrder} color="decorative2" />
        ) : (
          <Chip label={Strings.cancelWorkOrder} color="critical" />
        )}
      </ChipList>
      <Row gap={8}>
        <SafetyHelmetMine1 size={24} />
        <Column flex={1} gap={4}>
          <Text>{name}</Text>
          {profile?.phone && (
            <Text fontSize={13} color="subdued">
              {formatPhoneNumber(profile.phone, locale)}
            </Text>
          )}
          {profile?.email && (
            <Text fontSize={13} color="subdued">
              {profile.email}
            </Text>
          )}
        </Column>
      </Row>
    </Column>
  );
}
