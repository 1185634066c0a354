import { getTime } from '#/formatting/dates';
import type { QuoteSetOptionOutcome, QuoteSetStatus } from '#/graphql/schema.generated';

type Option = { outcome?: `${QuoteSetOptionOutcome}` | null; quote: { id: string } };

type QuoteSet = { status: `${QuoteSetStatus}`; createdAt: string; options: readonly Option[] };

type QuoteOf<Set extends QuoteSet> = Set['options'][number]['quote'];

/** Whether the vendor hasn't withdrawn it. */
export const isOffered = ({ outcome }: Pick<Option, 'outcome'>): boolean => outcome !== 'REMOVED';

/** Of all sets of a work order, the one that counts: the newest in which something is offered. */
export function getActiveQuoteSet<Set extends QuoteSet>(quoteSets: readonly Set[]): Set | undefined {
  return quoteSets
    .filter(({ status, options }) => status !== 'CANCELLED' && options.some(isOffered))
    .sort((a, b) => getTime(b.createdAt) - getTime(a.createdAt))[0];
}

/** The quotes that are still offered. */
export const extractQuotesFromQuoteSets = <Set extends QuoteSet>(quoteSets: readonly Set[]): QuoteOf<Set>[] =>
  getActiveQuoteSet(quoteSets)
    ?.options.filter(isOffered)
    .map(({ quote }) => quote) ?? [];

/** The option of the active set that holds the quote, even one that was withdrawn. */
export const findQuoteOptionInQuoteSetByQuoteId = <Set extends QuoteSet>(
  quoteSets: readonly Set[],
  quoteId: string,
): Set['options'][number] | undefined =>
  getActiveQuoteSet(quoteSets)?.options.find(({ quote }) => quote.id === quoteId);
