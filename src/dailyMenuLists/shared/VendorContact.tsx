import { ContactButton } from '#/components/ContactButton';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';

type Props = {
  title: string;
  vendor: { name: string; profile: { phone: string | null } | null } | null;
};

/** Shows the vendor whom the user can ask for news, and a button that calls them if their number is known. */
export const VendorContact = ({ title, vendor }: Props) => (
  <Row alignItems="center" gap={16}>
    <Column flex={1} gap={4}>
      <Typography role="body-bold">{title}</Typography>
      {vendor && (
        <Typography role="body-small" color="subdued">
          {vendor.name}
        </Typography>
      )}
    </Column>
    {vendor?.profile?.phone ? <ContactButton variant="phone" link={vendor.profile.phone} /> : null}
  </Row>
);
