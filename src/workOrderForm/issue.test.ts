import { composeTitle, getIssue, hasIssue } from './issue';

const cold = { id: 's', description: 'Not cooling' };

test.each([
  // The stored title, category and symptom, then the title in the form and the title that is saved.
  ['Plumbing: Drain: clogged', 'PLUMBING', null, 'Drain: clogged', 'Plumbing: Drain: clogged'],
  ['Plumbing: Plumbing: old pipes', 'PLUMBING', null, 'Plumbing: old pipes', 'Plumbing: Plumbing: old pipes'],
  ['Drain clogged', 'PLUMBING', null, 'Drain clogged', 'Plumbing: Drain clogged'],
  ['Plumbing: anything', 'PLUMBING', cold, '', 'Plumbing: Not cooling'],
  ['Robot: stuck', 'CHOWBOTICS', null, 'Robot: stuck', 'Robot: stuck'],
  ['Something broke', null, null, 'Something broke', 'Something broke'],
])('the title "%s" with the category %s', (title, serviceCategory, symptom, customTitle, saved) => {
  const issue = getIssue({ title, serviceCategory, symptom, taxonomyNode: null });
  expect(issue.customTitle).toBe(customTitle);
  expect(composeTitle(serviceCategory, issue)).toBe(saved);
});

test('a title that the user has entered replaces the symptom', () => {
  const issue = { symptom: cold, taxonomyNodeId: null, customTitle: 'Door hinge broken' };
  expect(composeTitle('PLUMBING', issue)).toBe('Plumbing: Door hinge broken');
});

test('a title of only spaces is no issue', () => {
  expect(hasIssue({ symptom: null, taxonomyNodeId: null, customTitle: '  ' })).toBe(false);
});
