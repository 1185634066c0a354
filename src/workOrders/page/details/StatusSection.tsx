import { Button } from '#/components/Button';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { IconButton } from '#/components/IconButton';
import { ExpandMore } from '#/components/icons/ExpandMore';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { useCyovDispatch } from '#/dispatch/vendors/useCyovDispatch';
import { getNodesFromConnection } from '#/graphql/connections';
import { useNow } from '#/hooks/useNow';
import { getActiveQuoteSet, isOffered } from '#/quotes/quoteSets';
import { useQueryResultToRefresh } from '#/screen/Screen';
import { useMe } from '#/session/MeProvider';
import { WorkOrderScreenStatusStrings } from '#/strings/WorkOrderScreenStatusStrings';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import { WorkOrderUpdateStatusMenuStrings } from '#/strings/WorkOrderUpdateStatusMenuStrings';
import { getDecisiveRequest } from '../../vendorRequests';
import { WorkOrderStatusIndicator } from '../../WorkOrderStatusIndicator';
import { Facility_WorkOrderScreen_GetWorkOrderDocument } from '../WorkOrderScreen.generated';
import type { WorkOrderOnPage, WorkOrderPageCallbacks } from '../workOrderPage';
import { getStatusContent, type StatusContent, waitsForQuote } from './getStatusContent';
import { useFacility_WorkOrderScreen_GetQuoteSetsQuery } from './StatusSection.generated';
import type { useCancellationDetail } from './useCancellationDetail';

type Props = Pick<WorkOrderPageCallbacks, 'onShowAskAboutQuote' | 'onShowQuotes'> & {
  workOrder: WorkOrderOnPage;
  cancellation: ReturnType<typeof useCancellationDetail>;
  onDispatch: WorkOrderPageCallbacks['onShowDispatch'];
  /** Only where the user can change the status. */
  onShowStatusChange?(): void;
};

/** Where the work order stands, with the buttons for the next step where it is the user's. */
export function StatusSection({
  workOrder,
  cancellation,
  onDispatch,
  onShowAskAboutQuote,
  onShowQuotes,
  onShowStatusChange,
}: Props) {
  const { me } = useMe();
  const now = useNow();
  const quoteSets = useFacility_WorkOrderScreen_GetQuoteSetsQuery({
    variables: { workOrderId: workOrder.id },
    skip: !waitsForQuote(workOrder),
  });
  useQueryResultToRefresh(quoteSets);
  const getDispatchParams = useCyovDispatch({
    success: WorkOrderScreenStrings.dispatchSuccessMessage,
    refetch: [Facility_WorkOrderScreen_GetWorkOrderDocument],
  });

  const quoteSetList = quoteSets.data?.quoteSets;
  const quoteSet = getActiveQuoteSet(getNodesFromConnection(quoteSetList) ?? []);
  const quote = quoteSet?.options.find(isOffered)?.quote;
  const content = getStatusContent(workOrder, {
    quoteSet,
    cancelReason: cancellation.detail?.cancelReasonDisplay,
    userId: me?.id,
    now: now.getTime(),
  });
  if (!content) return null;
  if ((quoteSets.loading && !quoteSets.data) || cancellation.isLoading) return <LoadingSpinner />;
  // Without the quotes the status would tell something else.
  if (quoteSets.error && !quoteSetList) return <LoadFailure result={quoteSets} />;

  return (
    <Column gap={8}>
      <Row alignItems="center" gap={12}>
        <WorkOrderStatusIndicator workOrder={workOrder} size={12} />
        <Typography role="heading3" accessibilityRole="header" style={{ flexShrink: 1 }}>
          {content.title}
        </Typography>
        {onShowStatusChange && (
          // The button's padding leaves the line as high as the title.
          <Column margin={-8}>
            <IconButton
              icon={ExpandMore}
              accessibilityLabel={WorkOrderUpdateStatusMenuStrings.title}
              onPress={onShowStatusChange}
            />
          </Column>
        )}
      </Row>
      <Subtitle text={content.subtitle} />
      {cancellation.failure && <LoadFailure result={cancellation.failure} />}
      {content.offer === 'quotes' && (
        <Column gap={8} alignItems="flex-start" paddingTop={8}>
          <Button width="small" fontSize="small" onPress={onShowQuotes}>
            {WorkOrderScreenStatusStrings.viewQuotesButton}
          </Button>
          {quote && (
            <Button
              kind="outlined"
              width="small"
              fontSize="small"
              onPress={() => onShowAskAboutQuote({ workOrder, quote })}
            >
              {WorkOrderScreenStatusStrings.askVendorAboutQuoteButton}
            </Button>
          )}
        </Column>
      )}
      {content.offer === 'vendors' && (
        <Column alignItems="flex-start" paddingTop={8}>
          <Button
            width="small"
            fontSize="small"
            onPress={() => onDispatch(getDispatchParams(workOrder, getDecisiveRequest(workOrder)))}
          >
            {WorkOrderScreenStrings.selectVendorButtonLabel}
          </Button>
        </Column>
      )}
    </Column>
  );
}

function Subtitle({ text }: { text: StatusContent['subtitle'] }) {
  if (!text) return null;
  if (typeof text === 'string') return <Typography role="body">{text}</Typography>;
  const [before, emphasized, after] = text;
  return (
    <Typography role="body">
      {before}
      <Typography role="body-bold">{emphasized}</Typography>
      {after}
    </Typography>
  );
}
