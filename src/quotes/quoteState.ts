import type { QuoteSetOptionFragmentFragment } from '#/workOrders/details/quoteSetFragments.generated';

export type QuoteOption = QuoteSetOptionFragmentFragment;

/** What the user can do with a quote next. */
export type QuoteUIState = 'Approve' | 'SelectApprove' | 'Select' | 'None';

export type QuoteState = 'APPROVED' | 'REJECTED' | 'REMOVED' | 'SELECTED' | 'EXPIRED' | 'NOT_SELECTED';

const openStates: QuoteState[] = ['NOT_SELECTED', 'SELECTED', 'APPROVED'];

type Option = Pick<QuoteOption, 'outcome' | 'permissions'>;

/** How an option of a quote set stands, and the one thing that the user may do about it. */
export function determineUIState(option: Option | undefined): {
  quoteState: QuoteState;
  quoteUIState: QuoteUIState;
} {
  const quoteState: QuoteState = option?.outcome ?? 'NOT_SELECTED';
  if (!option || !openStates.includes(quoteState)) return { quoteState, quoteUIState: 'None' };
  const { actionOnSpend, selectAndApproveSpend, select } = option.permissions;
  if (actionOnSpend) return { quoteState, quoteUIState: 'Approve' };
  if (selectAndApproveSpend) return { quoteState, quoteUIState: 'SelectApprove' };
  return { quoteState, quoteUIState: select ? 'Select' : 'None' };
}

/** An option that lost to another one was never denied by anybody. */
export const deriveQuoteStatus = ({
  outcome,
  selectedAt,
}: Pick<QuoteOption, 'outcome' | 'selectedAt'>): QuoteState | undefined =>
  outcome === 'REJECTED' && !selectedAt ? 'NOT_SELECTED' : (outcome ?? undefined);

export type SpendApprovalStep = {
  type: 'Selection' | 'Approval' | 'Rejection' | 'Not-Selected' | 'Expired' | 'Awaiting';
  actionedBy?: QuoteOption['selectedBy'];
  actionedAt?: string | null;
  /** The roles of who acted, or those that can act. */
  roles: readonly string[];
  /** The step that is waited for now. */
  isCurrent?: boolean;
};

const getRoles = (member: QuoteOption['selectedByMember']) => member?.roles.map(({ name }) => name) ?? [];

/** The way of a quote to its approval: what has happened, and what is still to come. */
export function getApprovalSteps(option: QuoteOption, remainingApprovalSteps: number): SpendApprovalStep[] {
  const steps: SpendApprovalStep[] = [];
  const { selectedAt, selectedBy, rejectedAt, rejectedBy } = option;
  const wasSelected = Boolean(selectedAt && selectedBy);
  if (wasSelected) {
    steps.push({
      type: 'Selection',
      actionedBy: selectedBy,
      actionedAt: selectedAt,
      roles: getRoles(option.selectedByMember),
    });
  }
  for (const { approvedBy, approvedAt, approvedByMember } of option.approvals) {
    steps.push({
      type: 'Approval',
      actionedBy: approvedBy,
      actionedAt: approvedAt,
      roles: getRoles(approvedByMember),
    });
  }
  const wasRejected = Boolean(rejectedAt && rejectedBy);
  if (wasRejected) {
    steps.push({
      type: wasSelected ? 'Rejection' : 'Not-Selected',
      actionedBy: rejectedBy,
      actionedAt: rejectedAt,
      roles: getRoles(option.rejectedByMember),
    });
  }
  const isExpired = option.outcome === 'EXPIRED';
  if (isExpired) steps.push({ type: 'Expired', actionedAt: option.expiredAt, roles: [] });

  if (remainingApprovalSteps > 0 && !wasRejected && !isExpired) {
    option.approvalNeededRoles.forEach((roles, index) => {
      steps.push({ type: 'Awaiting', roles: roles.map(({ name }) => name), isCurrent: index === 0 });
    });
  }
  return steps;
}
