import { Stopwatch } from '#/components/icons/Stopwatch';
import { Typography } from '#/components/Typography';
import { ExpectedServiceTimeline } from '#/graphql/schema.generated';
import {
  getExpectedServiceTimelineDescription,
  getExpectedServiceTimelineTitle,
} from '#/workOrderForm/expectedServiceTimeline';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { Highlight } from './Highlight';
import { isBeforeService } from './highlightRules';

type Props = { workOrder: WorkOrderOnPage; onPress(): void };

/** Shows how soon the vendor should come. */
export function ExpectedServiceTimelineHighlight({ workOrder, onPress }: Props) {
  const { expectedServiceTimeline, firstVisitExpectedArrivalTime, facility, canEditWorkOrder } = workOrder;
  if (!expectedServiceTimeline || !isBeforeService(workOrder)) return null;
  const { key } = expectedServiceTimeline;
  const description = getExpectedServiceTimelineDescription(
    key,
    firstVisitExpectedArrivalTime,
    facility.timezone,
  );
  return (
    <Highlight
      icon={Stopwatch}
      title={getExpectedServiceTimelineTitle(key)}
      subtitle={
        key === ExpectedServiceTimeline.Asap ? (
          <Typography role="body-small-bold" color="critical">
            {description}
          </Typography>
        ) : (
          description
        )
      }
      trackingId="view_expected_service_timeline"
      onPress={canEditWorkOrder ? onPress : undefined}
    />
  );
}
