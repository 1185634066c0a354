import { Avatar } from '#/components/Avatar';
import { Button } from '#/components/Button';
import { TagsCash } from '#/components/icons/TagsCash';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { AdditionalDetails } from '#/dailyMenu/cards/AdditionalDetails';
import { CriticalDetails } from '#/dailyMenu/cards/CriticalDetails';
import { DailyMenuCard } from '#/dailyMenu/cards/DailyMenuCard';
import { getWorkOrderDetails } from '#/dailyMenu/cards/getWorkOrderDetails';
import { PrimaryDetails } from '#/dailyMenu/cards/PrimaryDetails';
import { WorkOrderCode } from '#/dailyMenu/cards/WorkOrderCode';
import { useDailyMenuContext } from '#/dailyMenu/DailyMenuContextProvider';
import { DailyMenuItemScreen } from '#/dailyMenu/DailyMenuItemScreen';
import { getWorkOrderFilters } from '#/dailyMenu/filters/filterVariables';
import { DateHelper, TimestampFormat } from '#/formatting/DateHelper';
import { useCurrencyFormatter } from '#/formatting/useCurrencyFormatter';
import { QuoteSetStatus } from '#/graphql/schema.generated';
import { isOffered } from '#/quotes/quoteSets';
import { NeedsQuoteApprovalStrings as Strings } from '#/strings/NeedsQuoteApprovalStrings';
import { format } from '#/strings/StringTable';
import type { Avatar_UserFragment } from '#/workOrders/details/userFragments.generated';
import { RepairOrReplace } from '../shared/RepairOrReplace';
import {
  Facility_DailyMenuScreen_GetNeedsQuoteApprovalWorkOrdersDocument,
  type Facility_DailyMenuScreen_NeedsQuoteApprovalWorkOrderFragment as QuotedWorkOrder,
} from './NeedsQuoteApprovalScreen.generated';

type Props = { onShowWorkOrder(workOrder: { workOrderId: string }): void };

type QuoteSet = NonNullable<QuotedWorkOrder['quoteSets']>[number];
type Option = QuoteSet['options'][number];

const openStatuses = [QuoteSetStatus.Presented, QuoteSetStatus.Selected];

/** The options that can still be chosen or approved. */
const getOpenOptions = (quoteSets: readonly QuoteSet[]): Option[] =>
  quoteSets
    .filter(({ status }) => openStatuses.includes(status))
    .flatMap(({ options }) => options.filter(isOffered));

/** Lists the work orders whose quotes need a decision of the organization. */
export function NeedsQuoteApprovalScreen({ onShowWorkOrder }: Props) {
  const context = useDailyMenuContext();
  return (
    <DailyMenuItemScreen
      title={Strings.title}
      showCount
      query={Facility_DailyMenuScreen_GetNeedsQuoteApprovalWorkOrdersDocument}
      variables={{ ...getWorkOrderFilters(context), hasActionableQuoteForClient: context.clientId }}
      orderBy={context.orderBy}
      resultKey="workOrders"
      emptyStateIcon={TagsCash}
      emptyStateText={Strings.emptyText}
      renderItem={(workOrder) => {
        if (!workOrder.quoteSets?.length) return null;
        const options = getOpenOptions(workOrder.quoteSets);
        return (
          <DailyMenuCard
            actionComponent={
              <Button onPress={() => onShowWorkOrder({ workOrderId: workOrder.id })}>
                {options.length > 1 ? Strings.actionTitlePlural : Strings.actionTitle}
              </Button>
            }
          >
            {options.map((option, index) => (
              <Column key={option.id} gap={16}>
                {index > 0 && <Divider />}
                <PrimaryDetails
                  Icon={TagsCash}
                  linkComponent={
                    index === 0 && <WorkOrderCode workOrder={workOrder} onShowWorkOrder={onShowWorkOrder} />
                  }
                >
                  <QuoteOption option={option} />
                </PrimaryDetails>
              </Column>
            ))}
            <CriticalDetails
              serviceCategory={workOrder.serviceCategory}
              isUrgent={workOrder.overtimeApprovedBy !== null}
            />
            <AdditionalDetails detailList={[...getWorkOrderDetails(workOrder)].reverse()} />
            <RepairOrReplace equipment={workOrder.equipment} />
          </DailyMenuCard>
        );
      }}
    />
  );
}

function QuoteOption({ option: { quote, approvals, selectedBy } }: { option: Option }) {
  const formatCurrency = useCurrencyFormatter();
  const approvers = new Map(
    approvals.flatMap(({ approvedBy }) => (approvedBy ? [[approvedBy.id, approvedBy] as const] : [])),
  );
  return (
    <Column gap={4}>
      <DataTitleRow leftString={quote.code ?? ''} rightString={formatCurrency(quote.price)} />
      {approvers.size > 0 && (
        <UserAvatarsRow title={Strings.approvedByTooltipText} users={[...approvers.values()]} />
      )}
      {selectedBy && <UserAvatarsRow title={Strings.selectedByTooltipText} users={[selectedBy]} />}
      {quote.validUntil && (
        <Typography role="body-small">
          {format(Strings.quoteExpiry, DateHelper.formatTimestamp(quote.validUntil, TimestampFormat.DATE))}
        </Typography>
      )}
      <Typography role="body-small">{quote.vendor.name}</Typography>
    </Column>
  );
}

const DataTitleRow = ({ leftString, rightString }: { leftString: string; rightString: string }) => (
  <Row flexWrap="wrap" justifyContent="space-between" columnGap={8}>
    <Typography role="body">{leftString}</Typography>
    <Typography role="body-bold">{rightString}</Typography>
  </Row>
);

const UserAvatarsRow = ({ title, users }: { title: string; users: readonly Avatar_UserFragment[] }) => (
  <Row alignItems="center" gap={4}>
    <Typography role="body-small">{title}</Typography>
    {users.map((user) => (
      <Avatar key={user.id} user={user} size={18} />
    ))}
  </Row>
);
