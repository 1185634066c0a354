import { Chip } from '#/components/Chip';
import { ExpectedServiceTimeline } from '#/graphql/schema.generated';
import { getExpectedServiceTimelineTitle } from '#/workOrderForm/expectedServiceTimeline';

type Props = { expectedServiceTimeline: ExpectedServiceTimeline };

export const ExpectedServiceTimelineChip = ({ expectedServiceTimeline }: Props) => (
  <Chip
    color={expectedServiceTimeline === ExpectedServiceTimeline.Asap ? 'critical' : 'default'}
    label={getExpectedServiceTimelineTitle(expectedServiceTimeline)}
  />
);
