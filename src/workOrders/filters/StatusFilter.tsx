import { ChoiceList } from '#/dailyMenu/filters/ChoiceList';
import { FilterTitleRow } from '#/dailyMenu/filters/FilterTitleRow';
import { ClientWorkOrderStatus } from '#/graphql/schema.generated';
import { ClientWorkOrderStatusStrings } from '#/strings/ClientWorkOrderStatusStrings';
import { JobFilterStrings } from '#/strings/JobFilterStrings';

type Choice = { statuses: ClientWorkOrderStatus[]; cancelledOnly: boolean };

type Props = Readonly<Choice> & { onChange(choice: Choice): void };

const groups = [
  {
    title: JobFilterStrings.internalWorkOrders,
    choices: [
      ClientWorkOrderStatus.Triage,
      ClientWorkOrderStatus.AssignedToTeamMember,
      ClientWorkOrderStatus.Resolved,
      ClientWorkOrderStatus.Rejected,
    ],
  },
  {
    title: JobFilterStrings.tavoWorkOrders,
    choices: [
      ClientWorkOrderStatus.Created,
      ClientWorkOrderStatus.Scheduled,
      ClientWorkOrderStatus.Scheduling,
      ClientWorkOrderStatus.Completed,
      ClientWorkOrderStatus.Invoiced,
    ],
  },
];

/** Lets the user choose statuses, or cancelled work orders only. Each choice turns the other off. */
export const StatusFilter = ({ statuses, cancelledOnly, onChange }: Props) => (
  <ChoiceList
    groups={groups}
    chosen={statuses}
    onChange={(statuses) => onChange({ statuses, cancelledOnly: false })}
    getLabel={(status) => ClientWorkOrderStatusStrings[status]}
    footer={
      <FilterTitleRow
        title={JobFilterStrings.cancelledWorkOrders}
        selected={cancelledOnly}
        onSelectAll={(cancelledOnly) => onChange({ statuses: [], cancelledOnly })}
      />
    }
  />
);
