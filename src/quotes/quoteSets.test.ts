import { extractQuotesFromQuoteSets, findQuoteOptionInQuoteSetByQuoteId } from './quoteSets';

type Outcome = 'REMOVED' | 'REJECTED' | null;

/** Creates a quote set. The keys of `options` are the ids of its quotes. */
const makeSet = (
  day: number,
  options: Record<string, Outcome>,
  status: 'PRESENTED' | 'CANCELLED' = 'PRESENTED',
) => ({
  status,
  createdAt: `2026-03-0${day}T12:00:00Z`,
  options: Object.entries(options).map(([id, outcome]) => ({ outcome, quote: { id } })),
});

test.each([
  ['no set', [], []],
  ['two sets', [makeSet(1, { old: null }), makeSet(2, { new: null, lost: 'REJECTED' })], ['new', 'lost']],
  [
    'the newest set is cancelled',
    [makeSet(1, { old: null }), makeSet(2, { new: null }, 'CANCELLED')],
    ['old'],
  ],
  [
    'all quotes of the newest set were withdrawn',
    [makeSet(1, { old: null }), makeSet(2, { new: 'REMOVED' })],
    ['old'],
  ],
  ['a set without quotes', [makeSet(1, {})], []],
  ['the first quote was withdrawn', [makeSet(1, { first: 'REMOVED', second: null })], ['second']],
  ['two sets with the same time', [makeSet(1, { a: null }), makeSet(1, { b: null })], ['a']],
])('only the newest quote set with an offered quote counts: %s', (_, quoteSets, ids) => {
  expect(extractQuotesFromQuoteSets(quoteSets).map(({ id }) => id)).toEqual(ids);
});

test('a quote is found only in the active set, even if the vendor has withdrawn it', () => {
  const sets = [makeSet(1, { old: null }), makeSet(2, { gone: 'REMOVED', new: null })];
  expect(findQuoteOptionInQuoteSetByQuoteId(sets, 'gone')?.outcome).toBe('REMOVED');
  expect(findQuoteOptionInQuoteSetByQuoteId(sets, 'old')).toBeUndefined();
});
