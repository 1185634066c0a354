import { getNodesFromConnection } from '#/graphql/connections';
import type { CreateRuleViolationsFeedbackInput } from '#/graphql/schema.generated';
import type { Once } from '#/screen/changeRequests';
import { isSameText } from '#/screen/isSameText';
import { Facility_ClientInvoicesScreen_GetInvoicesDocument as GetInvoices } from './ClientInvoicesScreen.generated';

/** Sends the user's feedback on a flagged invoice once. */
export const flagFeedbackOnce = (
  workOrderId: string,
  { ruleViolationsId, isPositive, comment }: CreateRuleViolationsFeedbackInput,
): Once => ({
  async isAlreadySaved(ask) {
    const { clientInvoices } = await ask(GetInvoices, { workOrderId }, [
      'clientInvoices.edges.node.recordOfWork.clientRuleViolation',
    ]);
    const flags = getNodesFromConnection(clientInvoices)?.map(
      ({ recordOfWork }) => recordOfWork?.clientRuleViolation,
    );
    const feedback = flags?.find((flag) => flag?.id === ruleViolationsId)?.feedback;
    return feedback?.isPositive === isPositive && isSameText(feedback.comment, comment);
  },
});
