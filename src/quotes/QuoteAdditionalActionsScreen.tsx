import { useState } from 'react';
import type { QuoteFeedbackType } from '#/graphql/schema.generated';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { Screen } from '#/screen/Screen';
import { useChange } from '#/screen/useChange';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { QuoteAdditionalActionScreenStrings as Strings } from '#/strings/QuoteAdditionalActionScreenStrings';
import { ContactBanner } from './ContactBanner';
import { useFetchVendorProfileQuery } from './ContactBanner.generated';
import { QuestionForm } from './QuestionForm';
import {
  Facility_QuoteAdditionalActionsScreen_SubmitQuoteAdditionalActionDocument as SubmitFeedback,
  useFacility_QuoteAdditionalActionsScreen_GetWorkOrderQuery,
} from './QuoteAdditionalActionsScreen.generated';
import { getFeedbackTexts } from './quoteFeedback';
import { quoteFeedbackOnce } from './quoteFeedbackOnce';

const { reasons, successMessages } = getFeedbackTexts(Strings);

type Props = {
  workOrderId: string;
  quote: { id: string; vendor: { id: string } };
  onShowWorkOrder(params: { workOrderId: string }): void;
};

/** Lets the user ask about a quote if the work order isn't assigned to its vendor. */
export function QuoteAdditionalActionsScreen({ workOrderId, quote, onShowWorkOrder }: Props) {
  const result = useFacility_QuoteAdditionalActionsScreen_GetWorkOrderQuery({
    variables: { id: workOrderId },
  });
  const vendorResult = useFetchVendorProfileQuery({ variables: { vendorId: quote.vendor.id } });
  const vendor = vendorResult.data?.vendorOrganization?.profile;
  const { run, isBusy } = useChange();
  const close = useCloseScreen();
  const [reason, setReason] = useState<QuoteFeedbackType>();
  const [comment, setComment] = useState('');

  const submit = async () => {
    if (!reason) return;
    const feedback = { quoteId: quote.id, feedbackType: reason, comment };
    const isSent = await run(
      (send) => send(SubmitFeedback, { arguments: feedback }, quoteFeedbackOnce(workOrderId, feedback)),
      { success: successMessages[reason] },
    );
    if (isSent) close(() => onShowWorkOrder({ workOrderId }));
  };

  return (
    <Screen navigationType="back" background="content" queryResultsToRefresh={[result, vendorResult]}>
      <WhenLoaded
        result={[result, vendorResult]}
        value={vendorResult.loading && !vendor ? undefined : result.data?.workOrder}
      >
        {(workOrder) => (
          <QuestionForm
            title={Strings.title}
            banner={
              <ContactBanner
                workOrder={workOrder}
                vendorPhoneNumber={vendor?.phone}
                vendorEmail={vendor?.email}
                quoteId={quote.id}
              />
            }
            introduction={Strings.subHeading}
            reasonTitle={Strings.reasonTitle}
            reasons={reasons}
            reason={reason}
            onReasonChange={setReason}
            commentLabel={Strings.additionalDetailsLabel}
            commentHint={Strings.additionalDetailsHelperText}
            commentLines={7}
            comment={comment}
            onCommentChange={setComment}
            submitLabel={Strings.submitButton}
            canSubmit={reason !== undefined && comment !== ''}
            isBusy={isBusy}
            onSubmit={submit}
          />
        )}
      </WhenLoaded>
    </Screen>
  );
}
