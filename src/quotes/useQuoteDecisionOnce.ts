import type { Ask, Once } from '#/screen/changeRequests';
import { useIsOwn } from '#/screen/useIsOwn';
import type { QuoteSetFragmentFragment } from '#/workOrders/details/quoteSetFragments.generated';
import { Facility_SpendApprovedByScreen_GetQuoteSetByIdDocument as GetQuoteSet } from './SpendApprovedByScreen.generated';

/** Whether that was done by this user, as part of what is being tried. */
type IsOwn = (person: { id: string } | null, at: string | null) => boolean;

/** Whether the user may still take a decision about the quotes of a set. */
export const isUndecided =
  (quoteSetId: string, isAllowed: (quoteSet: QuoteSetFragmentFragment) => boolean | undefined) =>
  async (ask: Ask): Promise<boolean> => {
    const { quoteSet } = await ask(GetQuoteSet, { quoteSetId });
    return Boolean(quoteSet && isAllowed(quoteSet));
  };

/** For a decision about the quotes of a set, which colleagues may take too. */
export function useQuoteDecisionOnce(quoteSetId: string) {
  const isOwn = useIsOwn();
  return (isTaken: (quoteSet: QuoteSetFragmentFragment, isOwn: IsOwn) => boolean): Once => ({
    async isAlreadySaved(ask, since) {
      const { quoteSet } = await ask(GetQuoteSet, { quoteSetId });
      return quoteSet ? isTaken(quoteSet, (person, at) => isOwn(person, at, since)) : false;
    },
    isSingle: true,
  });
}
