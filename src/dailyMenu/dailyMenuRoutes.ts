/** The lists of the daily menu: its rows lead to them by these names. */
export type DailyMenuLists = {
  AssignedToMe: undefined;
  NeedsTriage: undefined;
  NeedsVendor: undefined;
  NeedsQuoteApproval: undefined;
  NeedsInvoiceApproval: undefined;
  NeedsPayment: undefined;
  FollowUpList: undefined;
  InternalRequestsFollowUpList: undefined;
  RecentNotes: undefined;
  PinnedWorkOrders: undefined;
  Escalations: undefined;
  UpcomingVisits: undefined;
  EquipmentSpend: undefined;
  ActiveBudgets: undefined;
  PastDueVisits: undefined;
  Incidents: undefined;
};

export type DailyMenuList = keyof DailyMenuLists;
