import { AccountingCalculator } from '#/components/icons/AccountingCalculator';
import { Calendar1 } from '#/components/icons/Calendar1';
import { CalendarWarning } from '#/components/icons/CalendarWarning';
import type { Icon } from '#/components/icons/createIcon';
import { FlagPlain3 } from '#/components/icons/FlagPlain3';
import { PhoneActionsMenu } from '#/components/icons/PhoneActionsMenu';
import { TaskListDelete } from '#/components/icons/TaskListDelete';
import { DailyMenuStrings } from '#/strings/DailyMenuStrings';
import type { DailyMenuList } from '../dailyMenuRoutes';
import {
  type DailyMenuFilters,
  getActivityFilters,
  getAppointmentFilters,
  getEscalationFilters,
  getWorkOrderFilters,
} from '../filters/filterVariables';
import {
  Facility_DailyMenuScreen_GetBudgetsCountDocument as BudgetsCount,
  Facility_DailyMenuScreen_GetEscalationsForDailyMenuCountDocument as EscalationsCount,
  Facility_DailyMenuScreen_GetFollowUpActivitiesCountDocument as FollowUpsCount,
  Facility_DailyMenuScreen_GetFollowUpInternalRequestsCountDocument as InternalRequestsCount,
  Facility_DailyMenuScreen_GetPastDueVisitCountDocument as PastDueVisitsCount,
  Facility_DailyMenuScreen_GetUpcomingAppointmentsCountDocument as UpcomingVisitsCount,
} from './getInformationRows.generated';
import { type CountQuery, countOf } from './useCount';

export type InformationRow = {
  /** The list's route in the daily-menu stack. */
  route: DailyMenuList;
  icon: Icon;
  title: string;
  count: CountQuery;
  /** The texts for no entries, one entry and several entries. */
  texts: { none: string; one: string; many: string };
};

/** Returns the lists in which the user doesn't have to do anything. Upcoming visits start at `now` or later. */
export function getInformationRows(filters: DailyMenuFilters, now: string) {
  const { serviceCategory, ...workOrderFilters } = getWorkOrderFilters(filters);
  return {
    followUps: {
      route: 'FollowUpList',
      icon: PhoneActionsMenu,
      title: DailyMenuStrings.followUpList,
      count: countOf(FollowUpsCount, getActivityFilters(filters)),
      texts: {
        none: DailyMenuStrings.noFollowUpListSubtitle,
        one: DailyMenuStrings.followUpListSubtitle,
        many: DailyMenuStrings.followUpListSubtitle_plural,
      },
    },
    internalRequests: {
      route: 'InternalRequestsFollowUpList',
      icon: TaskListDelete,
      title: DailyMenuStrings.internalRequestsFollowUpList,
      count: countOf(InternalRequestsCount, {}),
      texts: {
        none: DailyMenuStrings.noInternalRequestsFollowUpListSubtitle,
        one: DailyMenuStrings.internalRequestsFollowUpListSubtitle,
        many: DailyMenuStrings.internalRequestsFollowUpListSubtitle_plural,
      },
    },
    pastDueVisits: {
      route: 'PastDueVisits',
      icon: CalendarWarning,
      title: DailyMenuStrings.pastDueVisits,
      // Only this query for work orders has the name `serviceCategories` for the filter.
      count: countOf(PastDueVisitsCount, { ...workOrderFilters, serviceCategories: serviceCategory }),
      texts: {
        none: DailyMenuStrings.noPastDueVisitsSubtitle,
        one: DailyMenuStrings.pastDueVisitsSubtitle,
        many: DailyMenuStrings.pastDueVisitsSubtitle_plural,
      },
    },
    escalations: {
      route: 'Escalations',
      icon: FlagPlain3,
      title: DailyMenuStrings.escalations,
      count: countOf(EscalationsCount, getEscalationFilters(filters)),
      texts: {
        none: DailyMenuStrings.noEscalationsSubtitle,
        one: DailyMenuStrings.escalationsSubtitle,
        many: DailyMenuStrings.escalationsSubtitle_plural,
      },
    },
    upcomingVisits: {
      route: 'UpcomingVisits',
      icon: Calendar1,
      title: DailyMenuStrings.upcomingVisits,
      count: countOf(UpcomingVisitsCount, {
        ...getAppointmentFilters(filters),
        startsAtGte: now,
        hasOutcome: false,
      }),
      texts: {
        none: DailyMenuStrings.noUpcomingVisitsSubtitle,
        one: DailyMenuStrings.upcomingVisitsSubtitle,
        many: DailyMenuStrings.upcomingVisitsSubtitle_plural,
      },
    },
    activeBudgets: {
      route: 'ActiveBudgets',
      icon: AccountingCalculator,
      title: DailyMenuStrings.activeBudgets,
      count: countOf(BudgetsCount, { clientId: filters.clientId }),
      texts: {
        none: DailyMenuStrings.noActiveBudgets,
        one: DailyMenuStrings.activeBudgetsSubtitle,
        many: DailyMenuStrings.activeBudgetsSubtitle_plural,
      },
    },
  } satisfies Record<string, InformationRow>;
}
