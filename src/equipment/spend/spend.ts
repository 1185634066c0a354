/** What repairs of a machine have cost. The amounts are decimal texts. */
export type Spend = {
  cost?: string | null;
  /** Through the service. */
  totalSpend?: string | null;
  /** Before and beside it. */
  historicalSpend?: string | null;
};

export const getRepairSpend = ({ totalSpend, historicalSpend }: Spend): number =>
  Math.max(Number(historicalSpend ?? 0), 0) + Math.max(Number(totalSpend ?? 0), 0);

/** In whole percent; more than 100 where the total is exceeded. */
export const getSpentPercentage = (value: number, total: number): number =>
  total > 0 ? Math.round((value / total) * 100) : 0;
