/** The price of a piece of equipment and the cost of its repairs, as decimal strings. */
export type Spend = {
  cost?: string | null;
  /** Spent on repairs through the service. */
  totalSpend?: string | null;
  /** Spent on repairs before that, or without the service. */
  historicalSpend?: string | null;
};

export const getRepairSpend = ({ totalSpend, historicalSpend }: Spend): number =>
  Math.max(Number(historicalSpend ?? 0), 0) + Math.max(Number(totalSpend ?? 0), 0);

/** Returns whole percent. The result is above 100 if the total is exceeded. */
export const getSpentPercentage = (value: number, total: number): number =>
  total > 0 ? Math.round((value / total) * 100) : 0;
