import { useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import { QuoteFeedbackType, WorkOrderEscalationReason } from '#/graphql/schema.generated';
import { openRoute } from '#/navigation/openRoute';
import { AskAboutQuoteScreen } from '#/quotes/AskAboutQuoteScreen';
import { QuoteAdditionalActionsScreen } from '#/quotes/QuoteAdditionalActionsScreen';
import { QuoteInquiryScreen } from '#/quotes/QuoteInquiryScreen';
import { type QuotedWorkOrder, QuoteScreen } from '#/quotes/QuoteScreen';
import { RejectQuotesScreen } from '#/quotes/RejectQuotesScreen';
import { SpendApprovedByScreen } from '#/quotes/SpendApprovedByScreen';
import { SpendRejectionScreen } from '#/quotes/SpendRejectionScreen';
import { UnsatisfiedWithQuoteOption } from '#/quotes/UnsatisfiedWithQuoteDrawer';
import { EscalationScreen } from '#/records/support/EscalationScreen';
import { stackProps } from '#/screen/stackProps';
import { useOrganization } from '#/session/OrganizationProvider';
import type { QuoteFragmentFragment } from '#/workOrders/details/quoteSetFragments.generated';

type Quoted = { workOrderId: string; quote: QuoteFragmentFragment };

/** The screens for reading a quote, asking about it and deciding on it. */
export type QuoteRoutes = {
  Quote: Quoted;
  AdditionalActions: Quoted;
  AskAboutQuote: { workOrder: QuotedWorkOrder; quote: QuoteFragmentFragment };
  SpendApprovedBy: { quoteSetId: string; quoteId: string };
  SpendRejection: { quoteSetId: string; quoteSetOptionId: string };
  QuoteInquiry: {
    workOrderId: string;
    initialQuoteFeedbackType?: QuoteFeedbackType;
    initialQuoteId?: string;
  };
  Escalation: { workOrderId: string; initialEscalationReason?: WorkOrderEscalationReason };
  RejectQuotes: { quoteSetId: string; workOrderId: string };
};

type RouteProps<Name extends keyof QuoteRoutes> = NativeStackScreenProps<QuoteRoutes, Name>;

const Stack = createNativeStackNavigator<QuoteRoutes>();

type Props = { onShowWorkOrder(): void };

/** Contains the screens of one quote. It opens above the page of the work order. */
export function QuoteStack({ onShowWorkOrder }: Props) {
  const { client } = useOrganization();
  const host = useNavigation();
  const leave = () => host.goBack();
  return (
    <Stack.Navigator initialRouteName="Quote" {...stackProps}>
      <Stack.Screen name="Quote">
        {(props) => <QuoteRoute {...props} onShowWorkOrder={onShowWorkOrder} />}
      </Stack.Screen>
      <Stack.Screen name="AdditionalActions">
        {({ route }) => <QuoteAdditionalActionsScreen {...route.params} onShowWorkOrder={onShowWorkOrder} />}
      </Stack.Screen>
      <Stack.Screen name="AskAboutQuote">
        {({ route }) => <AskAboutQuoteScreen {...route.params} onShowWorkOrder={onShowWorkOrder} />}
      </Stack.Screen>
      <Stack.Screen name="SpendApprovedBy">
        {({ route }) => <SpendApprovedByScreen {...route.params} />}
      </Stack.Screen>
      <Stack.Screen name="SpendRejection">
        {({ route }) => <SpendRejectionScreen {...route.params} onCompleted={leave} />}
      </Stack.Screen>
      <Stack.Screen name="QuoteInquiry">
        {({ route }) => <QuoteInquiryScreen {...route.params} onSubmit={leave} />}
      </Stack.Screen>
      <Stack.Screen name="Escalation">
        {({ route }) => client && <EscalationScreen sourceOrgId={client.id} {...route.params} />}
      </Stack.Screen>
      <Stack.Screen name="RejectQuotes">
        {({ route }) => <RejectQuotesScreen {...route.params} onShowWorkOrder={leave} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
}

function QuoteRoute({ navigation, route, onShowWorkOrder }: RouteProps<'Quote'> & Props) {
  const { workOrderId, quote } = route.params;
  return (
    <QuoteScreen
      workOrderId={workOrderId}
      quote={quote}
      onShowWorkOrder={onShowWorkOrder}
      onShowAdditionalActions={() => openRoute(navigation, 'AdditionalActions', { workOrderId, quote })}
      onShowAskAboutQuote={({ workOrder }) => openRoute(navigation, 'AskAboutQuote', { workOrder, quote })}
      onShowSpendApprovedBy={({ quoteSetId }) =>
        openRoute(navigation, 'SpendApprovedBy', { quoteSetId, quoteId: quote.id })
      }
      onShowSpendRejection={(params) => openRoute(navigation, 'SpendRejection', params)}
      onSelectUnsatisfiedOption={(option, quoteSetId) => {
        if (option === UnsatisfiedWithQuoteOption.ChangeScope) {
          openRoute(navigation, 'QuoteInquiry', {
            workOrderId,
            initialQuoteFeedbackType: QuoteFeedbackType.ChangeScope,
            initialQuoteId: quote.id,
          });
        }
        if (option === UnsatisfiedWithQuoteOption.Escalate) {
          openRoute(navigation, 'Escalation', {
            workOrderId,
            initialEscalationReason: WorkOrderEscalationReason.BadQuote,
          });
        }
        if (option === UnsatisfiedWithQuoteOption.RejectAll) {
          openRoute(navigation, 'RejectQuotes', { quoteSetId, workOrderId });
        }
      }}
    />
  );
}
