import type { Ask, EarlierAttempt, Once } from '#/screen/changeRequests';
import type { QuoteSetFragmentFragment } from '#/workOrders/details/quoteSetFragments.generated';
import { Facility_SpendApprovedByScreen_GetQuoteSetByIdDocument as GetQuoteSet } from './SpendApprovedByScreen.generated';

/** Whether the user may still take a decision about the quotes of a set. */
export const isUndecided =
  (quoteSetId: string, isAllowed: (quoteSet: QuoteSetFragmentFragment) => boolean | undefined) =>
  async (ask: Ask): Promise<boolean> => {
    const { quoteSet } = await ask(GetQuoteSet, { quoteSetId });
    return Boolean(quoteSet && isAllowed(quoteSet));
  };

/** Sends a decision about the quotes of a set once. Colleagues may take the same decision. */
export const quoteDecisionOnce = (
  quoteSetId: string,
  isTaken: (quoteSet: QuoteSetFragmentFragment, isOwn: EarlierAttempt['isOwn']) => boolean,
): Once => ({
  async isAlreadySaved(ask, { isOwn }) {
    const { quoteSet } = await ask(GetQuoteSet, { quoteSetId });
    return quoteSet ? isTaken(quoteSet, isOwn) : false;
  },
  isSingle: true,
});
