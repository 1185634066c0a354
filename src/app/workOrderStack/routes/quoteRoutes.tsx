import { QuoteFeedbackType, WorkOrderEscalationReason } from '#/graphql/schema.generated';
import { openRoute } from '#/navigation/openRoute';
import { AskAboutQuoteScreen } from '#/quotes/AskAboutQuoteScreen';
import { AskAboutInvoiceScreen } from '#/quotes/invoices/AskAboutInvoiceScreen';
import { ClientInvoicesScreen } from '#/quotes/invoices/ClientInvoicesScreen';
import { DisputeScreen } from '#/quotes/invoices/DisputeScreen';
import { FlaggedInvoiceFeedbackScreen } from '#/quotes/invoices/FlaggedInvoiceFeedbackScreen';
import { QuoteAdditionalActionsScreen } from '#/quotes/QuoteAdditionalActionsScreen';
import { QuotesScreen } from '#/quotes/QuotesScreen';
import { RejectQuotesScreen } from '#/quotes/RejectQuotesScreen';
import { SpendApprovedByScreen } from '#/quotes/SpendApprovedByScreen';
import { IncreaseSpendApproversScreen } from '#/quotes/spend/IncreaseSpendApproversScreen';
import { IncreaseSpendScreen } from '#/quotes/spend/IncreaseSpendScreen';
import { UnsatisfiedWithQuoteOption } from '#/quotes/UnsatisfiedWithQuoteDrawer';
import { QuoteStack } from '../QuoteStack';
import type { RouteProps } from '../routeProps';
import { useWorkOrderStack } from '../workOrderProps';

export function QuoteRoute({ navigation }: RouteProps<'Quote'>) {
  return <QuoteStack onShowWorkOrder={() => navigation.popTo('WorkOrder')} />;
}

export function QuotesRoute({ navigation }: RouteProps<'Quotes'>) {
  const { workOrderId } = useWorkOrderStack();
  return (
    <QuotesScreen
      workOrderId={workOrderId}
      onShowQuote={({ quote }) =>
        openRoute(navigation, 'Quote', { screen: 'Quote', params: { workOrderId, quote } })
      }
      onInquire={() => openRoute(navigation, 'Quote', { screen: 'QuoteInquiry', params: { workOrderId } })}
      onSelectUnsatisfiedOption={(option, quoteSetId) => {
        if (option === UnsatisfiedWithQuoteOption.ChangeScope) {
          openRoute(navigation, 'Quote', {
            screen: 'QuoteInquiry',
            params: { workOrderId, initialQuoteFeedbackType: QuoteFeedbackType.ChangeScope },
          });
        }
        if (option === UnsatisfiedWithQuoteOption.Escalate) {
          openRoute(navigation, 'CreateSupportRequest', {
            initialEscalationReason: WorkOrderEscalationReason.BadQuote,
          });
        }
        if (option === UnsatisfiedWithQuoteOption.RejectAll)
          openRoute(navigation, 'RejectQuotes', { quoteSetId });
      }}
    />
  );
}

export function RejectQuotesRoute({ navigation, route }: RouteProps<'RejectQuotes'>) {
  return <RejectQuotesScreen {...route.params} onShowWorkOrder={() => navigation.popTo('WorkOrder')} />;
}

export function ClientInvoicesRoute({ navigation }: RouteProps<'ClientInvoices'>) {
  const { workOrderId } = useWorkOrderStack();
  return (
    <ClientInvoicesScreen
      workOrderId={workOrderId}
      onShowWorkOrder={() => openRoute(navigation, 'WorkOrder')}
      onDispute={() => openRoute(navigation, 'Dispute')}
      onInquire={() => openRoute(navigation, 'AskAboutInvoice')}
      onShowFlaggedInvoiceFeedback={(params) => openRoute(navigation, 'FlaggedInvoiceFeedback', params)}
    />
  );
}

export function AskAboutInvoiceRoute({ navigation }: RouteProps<'AskAboutInvoice'>) {
  const { workOrderId } = useWorkOrderStack();
  return (
    <AskAboutInvoiceScreen
      workOrderId={workOrderId}
      onShowWorkOrder={() => openRoute(navigation, 'WorkOrder')}
    />
  );
}

export function AskAboutQuoteRoute({ navigation, route }: RouteProps<'AskAboutQuote'>) {
  return <AskAboutQuoteScreen {...route.params} onShowWorkOrder={() => openRoute(navigation, 'WorkOrder')} />;
}

export function QuoteAdditionalActionsRoute({ navigation, route }: RouteProps<'QuoteAdditionalActions'>) {
  const { workOrderId } = useWorkOrderStack();
  return (
    <QuoteAdditionalActionsScreen
      workOrderId={workOrderId}
      {...route.params}
      onShowWorkOrder={() => openRoute(navigation, 'WorkOrder')}
    />
  );
}

export function SpendApprovedByRoute({ route }: RouteProps<'SpendApprovedBy'>) {
  return <SpendApprovedByScreen {...route.params} />;
}

export function DisputeRoute({ navigation }: RouteProps<'Dispute'>) {
  const { workOrderId } = useWorkOrderStack();
  return (
    <DisputeScreen workOrderId={workOrderId} onShowWorkOrder={() => openRoute(navigation, 'WorkOrder')} />
  );
}

export function IncreaseSpendRoute({ navigation }: RouteProps<'IncreaseSpend'>) {
  const { workOrderId } = useWorkOrderStack();
  return (
    <IncreaseSpendScreen
      workOrderId={workOrderId}
      onShowApprovers={({ approvedAmount }) =>
        openRoute(navigation, 'IncreaseSpendApprovers', { approvedAmount })
      }
    />
  );
}

export function IncreaseSpendApproversRoute({ route }: RouteProps<'IncreaseSpendApprovers'>) {
  const { workOrderId } = useWorkOrderStack();
  return <IncreaseSpendApproversScreen workOrderId={workOrderId} {...route.params} />;
}

export function FlaggedInvoiceFeedbackRoute({ route }: RouteProps<'FlaggedInvoiceFeedback'>) {
  return <FlaggedInvoiceFeedbackScreen {...route.params} />;
}
