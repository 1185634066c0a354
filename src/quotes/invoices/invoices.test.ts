import { mergeRuleViolations, type RuleViolations } from './ClientFlaggedSection';
import { describeApprovals, getOpenTotal } from './invoices';

test('a payment charges only what is still open', () => {
  const invoices = [
    { status: 'UNPAID', total: '100.10' },
    { status: 'PARTIALLY_PAID', total: '50.20' },
    { status: 'PAID', total: '900.00' },
    { status: 'PAYMENT_INITIATED', total: '70.00' },
    { status: 'UNPAID', total: null },
  ];
  expect(getOpenTotal(invoices)).toBe('150.3');
  expect(getOpenTotal([])).toBe('0');
});

test.each([
  [['me'], 'You approved this.'],
  [['me', 'me'], 'You approved this.'],
  [['Ada'], 'Ada Long approved this.'],
  [['Ada', 'me', 'Ben'], 'You, Ada Long and Ben Long approved this.'],
  [[null], '??? approved this.'],
])('if %j approved the invoices, the user reads "%s"', (names, text) => {
  const approvals = names.map((name) => ({
    user: name ? { id: name, firstName: name, lastName: 'Long' } : null,
  }));
  expect(describeApprovals(approvals, 'me')).toBe(text);
});

test('the checks of several invoices are combined, and the feedback belongs to the first', () => {
  const flag = (id: string, violations: string[], reason: string | null) =>
    ({ id, violations, reason, feedback: null }) as RuleViolations;
  expect(
    mergeRuleViolations([
      flag('1', ['PRICE_TOO_HIGH'], null),
      flag('2', ['PRICE_TOO_HIGH', 'TOO_MANY_HOURS'], 'Two people came.'),
    ]),
  ).toEqual(flag('1', ['PRICE_TOO_HIGH', 'TOO_MANY_HOURS'], 'Two people came.'));
});
