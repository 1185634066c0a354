import { WrenchSVG } from '#/components/illustrations/WrenchSVG';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { CreateYourFirstWorkOrderStrings } from '#/strings/CreateYourFirstWorkOrderStrings';

/** Appears if the organization has no work orders yet. */
export const CreateYourFirstWorkOrder = () => (
  <Column alignItems="center" gap={16} padding={24}>
    <WrenchSVG />
    <Typography role="heading2" textAlign="center" accessibilityRole="header">
      {CreateYourFirstWorkOrderStrings.createYourFirstWorkOrder}
    </Typography>
    <Typography role="body" color="subdued" textAlign="center">
      {CreateYourFirstWorkOrderStrings.requestARepair}
    </Typography>
  </Column>
);
