import { SafetyHelmetMine1 } from '#/components/icons/SafetyHelmetMine1';
import { PhoneLink } from '#/components/PhoneLink';
import { useNow } from '#/hooks/useNow';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { Highlight } from './Highlight';
import { getDispatchHighlight } from './highlightRules';

export function VendorDispatchHighlight({ workOrder }: { workOrder: WorkOrderOnPage }) {
  const highlight = getDispatchHighlight(workOrder, useNow());
  if (!highlight) return null;
  const { title, phone, deadline } = highlight;
  return (
    <Highlight
      icon={SafetyHelmetMine1}
      title={title}
      subtitle={phone ? <PhoneLink phone={phone} /> : deadline}
    />
  );
}
