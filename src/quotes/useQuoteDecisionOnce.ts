import type { Once } from '#/screen/useChange';
import { useIsOwn } from '#/screen/useIsOwn';
import type { QuoteSetFragmentFragment } from '#/workOrders/details/quoteSetFragments.generated';
import { Facility_SpendApprovedByScreen_GetQuoteSetByIdDocument as GetQuoteSet } from './SpendApprovedByScreen.generated';

/** Whether that was done by this user, as part of what is being tried. */
type IsOwn = (person: { id: string } | null, at: string | null) => boolean;

/** For a decision about the quotes of a set, which colleagues may take too. */
export function useQuoteDecisionOnce(quoteSetId: string) {
  const isOwn = useIsOwn();
  return (isTaken: (quoteSet: QuoteSetFragmentFragment, isOwn: IsOwn) => boolean): Once => ({
    async isThere(ask, since) {
      const { quoteSet } = await ask(GetQuoteSet, { quoteSetId });
      return quoteSet ? isTaken(quoteSet, (person, at) => isOwn(person, at, since)) : false;
    },
    isSingle: true,
  });
}
