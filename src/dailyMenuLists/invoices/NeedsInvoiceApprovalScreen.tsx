import { DesignToolStamp } from '#/components/icons/DesignToolStamp';
import { getWorkOrderDetails } from '#/dailyMenu/cards/getWorkOrderDetails';
import { useDailyMenuContext } from '#/dailyMenu/DailyMenuContextProvider';
import { DailyMenuItemScreen } from '#/dailyMenu/DailyMenuItemScreen';
import { getWorkOrderFilters } from '#/dailyMenu/filters/filterVariables';
import { DailyMenuNeedsInvoiceApprovalStrings as Strings } from '#/strings/DailyMenuNeedsInvoiceApprovalStrings';
import { InvoicedWorkOrderCard, type InvoiceListProps } from './InvoicedWorkOrderCard';
import { Facility_DailyMenuScreen_GetNeedsApprovalInvoiceWorkOrdersDocument as query } from './invoiceLists.generated';

/** Lists the invoices that nobody has approved yet. */
export function NeedsInvoiceApprovalScreen(props: InvoiceListProps) {
  const filters = useDailyMenuContext();
  return (
    <DailyMenuItemScreen
      title={Strings.title}
      showCount
      query={query}
      variables={{ ...getWorkOrderFilters(filters), invoicesApproved: false }}
      orderBy="-first_unpaid_invoice_issue_date"
      resultKey="workOrders"
      emptyStateIcon={DesignToolStamp}
      emptyStateText={Strings.emptyState}
      renderItem={(workOrder) => (
        <InvoicedWorkOrderCard
          {...props}
          workOrder={workOrder}
          showFlags
          details={[...getWorkOrderDetails(workOrder)].reverse()}
          action={Strings.action}
          query={query}
        />
      )}
    />
  );
}
