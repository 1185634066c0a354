import { extractQuotesFromQuoteSets, findQuoteOptionInQuoteSetByQuoteId } from './quoteSets';

type Outcome = 'REMOVED' | 'REJECTED' | null;

/** A set whose options hold quotes by these names. */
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
  ['the newest', [makeSet(1, { old: null }), makeSet(2, { new: null, lost: 'REJECTED' })], ['new', 'lost']],
  ['a cancelled one', [makeSet(1, { old: null }), makeSet(2, { new: null }, 'CANCELLED')], ['old']],
  [
    'one whose quotes were all withdrawn',
    [makeSet(1, { old: null }), makeSet(2, { new: 'REMOVED' })],
    ['old'],
  ],
  ['one without options', [makeSet(1, {})], []],
  ['one whose first quote was withdrawn', [makeSet(1, { first: 'REMOVED', second: null })], ['second']],
  ['two of the same time', [makeSet(1, { a: null }), makeSet(1, { b: null })], ['a']],
])('the quotes on offer: %s', (_, quoteSets, ids) => {
  expect(extractQuotesFromQuoteSets(quoteSets).map(({ id }) => id)).toEqual(ids);
});

test('a quote is found in the active set alone, even when it was withdrawn', () => {
  const sets = [makeSet(1, { old: null }), makeSet(2, { gone: 'REMOVED', new: null })];
  expect(findQuoteOptionInQuoteSetByQuoteId(sets, 'gone')?.outcome).toBe('REMOVED');
  expect(findQuoteOptionInQuoteSetByQuoteId(sets, 'old')).toBeUndefined();
});
