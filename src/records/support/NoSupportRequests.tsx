import { EmptyState } from '#/components/feedback/EmptyState';
import { FlagPlain3 } from '#/components/icons/FlagPlain3';
import { SupportRequestsScreenStrings } from '#/strings/SupportRequestsScreenStrings';

export const NoSupportRequests = () => (
  <EmptyState
    contained
    icon={FlagPlain3}
    iconColor="critical"
    title={SupportRequestsScreenStrings.emptyStateTitle}
    description={SupportRequestsScreenStrings.emptyStateDescription}
  />
);
