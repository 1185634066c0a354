import { composeTitle, getIssue } from './issue';

const cold = { id: 's', description: 'Not cooling' };

test.each([
  // A stored title, what the form shows of it, and the title that it is saved with.
  ['Plumbing: Drain: clogged', 'PLUMBING', null, 'Drain: clogged', 'Plumbing: Drain: clogged'],
  ['Plumbing: Plumbing: old pipes', 'PLUMBING', null, 'Plumbing: old pipes', 'Plumbing: Plumbing: old pipes'],
  ['Drain clogged', 'PLUMBING', null, 'Drain clogged', 'Plumbing: Drain clogged'],
  ['Plumbing: anything', 'PLUMBING', cold, '', 'Plumbing: Not cooling'],
  ['Robot: stuck', 'CHOWBOTICS', null, 'Robot: stuck', 'Robot: stuck'],
  ['Something broke', null, null, 'Something broke', 'Something broke'],
])('"%s" of %s', (title, serviceCategory, symptom, customTitle, saved) => {
  const issue = getIssue({ title, serviceCategory, symptom, taxonomyNode: null });
  expect(issue.customTitle).toBe(customTitle);
  expect(composeTitle(serviceCategory, issue)).toBe(saved);
});

test('a title that was typed counts, even beside a symptom from before', () => {
  const issue = { symptom: cold, taxonomyNodeId: null, customTitle: 'Door hinge broken' };
  expect(composeTitle('PLUMBING', issue)).toBe('Plumbing: Door hinge broken');
});
