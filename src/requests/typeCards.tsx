import { MultipleNeutral2 } from '#/components/icons/MultipleNeutral2';
import { SafetyHelmetMine1 } from '#/components/icons/SafetyHelmetMine1';
import { NewRequestScreenStrings as Strings } from '#/strings/NewRequestScreenStrings';
import { RequestTypeCard } from './RequestTypeCard';

type Props = { onPress(): void };

export const VendorCard = ({ onPress }: Props) => (
  <RequestTypeCard
    icon={SafetyHelmetMine1}
    iconColor="decorative1"
    label={Strings.vendorRequestLabel}
    description={Strings.vendorRequestDescription}
    onPress={onPress}
  />
);

export const StaffCard = ({ onPress }: Props) => (
  <RequestTypeCard
    icon={MultipleNeutral2}
    iconColor="decorative3"
    label={Strings.assignToStaffLabel}
    description={Strings.assignToStaffDescription}
    onPress={onPress}
  />
);
