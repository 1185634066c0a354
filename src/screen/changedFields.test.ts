import { applyToList, getChangedFields } from './changedFields';

test('only changed fields are sent, with all fields that depend on them', () => {
  const before = { title: 'Too warm', category: 'REFRIGERATION', notes: '', photos: [{ url: 'a' }] };
  const together = ['title', 'category'] as const;
  expect(getChangedFields(before, { ...before, photos: [{ url: 'a' }] }, together)).toEqual({});
  expect(getChangedFields(before, { ...before, notes: 'Ring twice' }, together)).toEqual({
    notes: 'Ring twice',
  });
  expect(getChangedFields(before, { ...before, title: 'Too cold' }, together)).toEqual({
    title: 'Too cold',
    category: 'REFRIGERATION',
  });
});

test.each([
  [
    'a colleague has added one',
    ['a', 'b'],
    ['a', 'b', 'mine'],
    ['a', 'b', 'theirs'],
    ['a', 'b', 'theirs', 'mine'],
  ],
  ['a colleague has removed one', ['a', 'b'], ['a', 'b', 'mine'], ['b'], ['b', 'mine']],
  ['the user has removed one', ['a', 'b'], ['b'], ['a', 'b', 'theirs'], ['b', 'theirs']],
  ['both have added the same one', ['a'], ['a', 'b'], ['a', 'b'], ['a', 'b']],
])('if two people change a list, both changes stay: %s', (_, before, now, latest, expected) => {
  expect(applyToList(before, now, latest)).toEqual(expected);
});
