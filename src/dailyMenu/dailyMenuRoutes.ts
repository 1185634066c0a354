/** The routes of the lists that open from the home screen. */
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
