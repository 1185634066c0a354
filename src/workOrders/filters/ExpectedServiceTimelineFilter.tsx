import { ChoiceList } from '#/dailyMenu/filters/ChoiceList';
import { ExpectedServiceTimeline } from '#/graphql/schema.generated';
import { getExpectedServiceTimelineTitle } from '#/workOrderForm/expectedServiceTimeline';

type Props = {
  expectedServiceTimelines: readonly ExpectedServiceTimeline[];
  onChangeExpectedServiceTimelines(timelines: ExpectedServiceTimeline[]): void;
};

const groups = [
  {
    choices: [
      ExpectedServiceTimeline.Asap,
      ExpectedServiceTimeline.SameDay,
      ExpectedServiceTimeline.ByNextBusinessDay,
      ExpectedServiceTimeline.Within_7Days,
      ExpectedServiceTimeline.Flexible,
    ],
  },
];

export const ExpectedServiceTimelineFilter = ({
  expectedServiceTimelines,
  onChangeExpectedServiceTimelines,
}: Props) => (
  <ChoiceList
    groups={groups}
    chosen={expectedServiceTimelines}
    onChange={onChangeExpectedServiceTimelines}
    getLabel={getExpectedServiceTimelineTitle}
  />
);
