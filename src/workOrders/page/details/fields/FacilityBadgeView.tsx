import { Pin } from '#/components/icons/Pin';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';

export const FacilityBadgeView = ({ locationName }: { locationName: string }) => (
  <Row alignItems="center" gap={8}>
    <Pin color="subdued" />
    <Typography role="body" style={{ flexShrink: 1 }}>
      {locationName}
    </Typography>
  </Row>
);
