import { deriveQuoteStatus, determineUIState, getApprovalSteps, type QuoteOption } from './quoteState';

const mayAll = { select: true, selectAndApproveSpend: true, actionOnSpend: true, provideFeedback: true };

test.each([
  [null, mayAll, 'NOT_SELECTED', 'Approve'],
  ['APPROVED', mayAll, 'APPROVED', 'Approve'],
  ['SELECTED', { ...mayAll, actionOnSpend: false }, 'SELECTED', 'SelectApprove'],
  [null, { ...mayAll, actionOnSpend: false, selectAndApproveSpend: false }, 'NOT_SELECTED', 'Select'],
  ['REJECTED', mayAll, 'REJECTED', 'None'],
  ['EXPIRED', mayAll, 'EXPIRED', 'None'],
] as const)('the next step if the outcome is %s', (outcome, permissions, quoteState, quoteUIState) => {
  expect(determineUIState({ outcome, permissions } as QuoteOption)).toEqual({ quoteState, quoteUIState });
});

test('a rejected quote counts as not selected only if another one was selected', () => {
  const lost = { outcome: 'REJECTED', selectedAt: null } as QuoteOption;
  const selected = {
    outcome: 'REJECTED',
    selectedAt: '2026-03-05',
    rejectReasons: [] as string[],
  } as QuoteOption;
  const denied = { ...selected, rejectReasons: ['Too expensive'] };
  const derive = (...options: QuoteOption[]) => options.map((option) => deriveQuoteStatus(option, options));
  expect(derive(lost, denied)).toEqual(['NOT_SELECTED', 'REJECTED']);
  // All quotes were rejected at once.
  expect(derive(lost, selected)).toEqual(['REJECTED', 'REJECTED']);
  // Without the reasons, a quote with a selection date counts as selected.
  expect(derive(lost, { ...selected, rejectReasons: null })).toEqual(['NOT_SELECTED', 'REJECTED']);
  expect(derive({ outcome: null, selectedAt: null } as QuoteOption)).toEqual([undefined]);
});

const person = { id: '1', firstName: 'Ada', lastName: 'Long' };
const selected = {
  selectedAt: '2026-03-05',
  selectedBy: person,
  selectedByMember: { roles: [{ name: 'Owner' }] },
};
const base = {
  approvals: [],
  approvalNeededRoles: [[{ name: 'Regional' }, { name: 'Owner' }], [{ name: 'Finance' }]],
};

test.each([
  ['selected', { ...selected }, 2, ['Selection Owner', 'Awaiting Regional/Owner now', 'Awaiting Finance']],
  ['approved', { ...selected, approvals: [{ approvedBy: person }] }, 0, ['Selection Owner', 'Approval ']],
  [
    'denied',
    { ...selected, rejectedAt: '2026-03-06', rejectedBy: person },
    2,
    ['Selection Owner', 'Rejection '],
  ],
  ['not chosen', { rejectedAt: '2026-03-06', rejectedBy: person }, 2, ['Not-Selected ']],
  ['expired', { outcome: 'EXPIRED' }, 2, ['Expired ']],
])('the approval steps of a quote that is %s', (_, option, remaining, steps) => {
  const quoteSet = {
    options: [{ selectedAt: '2026-03-05', rejectReasons: [] }],
    remainingApprovalSteps: remaining,
  };
  const result = getApprovalSteps({ ...base, ...option } as unknown as QuoteOption, quoteSet);
  expect(
    result.map(({ type, roles, isCurrent }) => `${type} ${roles.join('/')}${isCurrent ? ' now' : ''}`),
  ).toEqual(steps);
});
