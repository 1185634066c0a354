import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { ContentPaperEdit } from '#/components/icons/ContentPaperEdit';
import { MonetizationApprove } from '#/components/icons/MonetizationApprove';
import { Divider } from '#/components/layout/Divider';
import { isDataExpected } from '#/graphql/unanswered';
import { IndependentParts } from '#/screen/IndependentParts';
import { SettledContent } from '#/screen/SettledContent';
import { refreshScreenInFront } from '#/screen/screenInFront';
import { DailyMenuStrings } from '#/strings/DailyMenuStrings';
import { useDailyMenuContext } from '../DailyMenuContextProvider';
import type { DailyMenuList } from '../dailyMenuRoutes';
import type { useGetInvoiceApprovalStrategyQuery } from './approvalStrategy.generated';
import { CountedOverviewRow } from './CountedOverviewRow';
import { DailyMenuColumn } from './DailyMenuColumn';
import { DailyMenuOverviewQueryRow } from './DailyMenuOverviewQueryRow';
import { DailyMenuOverviewRow } from './DailyMenuOverviewRow';
import type { useFacility_DailyMenuScreen_GetOrganizationPermissionsQuery } from './DailyMenuOverviewScreen.generated';
import { getActionRows } from './getActionRows';
import { getInformationRows } from './getInformationRows';
import type { Count } from './useCount';

type Props = {
  /** The user's permissions and the organization's approval of invoices decide which lists appear. */
  permissions: ReturnType<typeof useFacility_DailyMenuScreen_GetOrganizationPermissionsQuery>;
  strategy: ReturnType<typeof useGetInvoiceApprovalStrategyQuery>;
  /** Called with whether the user has anything to do, or with undefined while this isn't known. */
  onCount(hasRemainingTasks: boolean | undefined): void;
  onShowDailyMenuScreen(list: DailyMenuList): void;
};

/** Shows the lists of the daily menu with their numbers of entries. All lists appear at the same time. */
export function OverviewLists({ permissions, strategy, onCount, onShowDailyMenuScreen }: Props) {
  const filters = useDailyMenuContext();
  const [counts, setCounts] = useState<Record<string, Count | undefined>>({});

  const rights = permissions.data?.clientOrganization;
  const areRightsSettled = Boolean(permissions.data || permissions.error);
  const isStrategySettled = Boolean(strategy.data || strategy.error);
  const rows = getActionRows({
    userId: filters.me?.id,
    filters,
    permissions: rights,
    strategy: strategy.data?.invoiceApprovalSettings?.strategy,
  });
  const shownCounts = rows.filter(({ isShown }) => isShown).map(({ route }) => counts[route]);
  const total = shownCounts.reduce((sum, count) => sum + (count?.count ?? 0), 0);
  const isCounted =
    rights && !isDataExpected(strategy) && shownCounts.every((count) => count?.count !== undefined);
  const hasRemainingTasks = total > 0 || (isCounted ? false : undefined);

  useEffect(() => onCount(hasRemainingTasks), [hasRemainingTasks]);

  return (
    <SettledContent isSettled={areRightsSettled && isStrategySettled && !!counts.Incidents?.isSettled}>
      <IndependentParts gap={32}>
        <DailyMenuColumn
          title={DailyMenuStrings.actionRequired}
          total={total}
          isTotalOutdated={shownCounts.some((count) => count?.isOutdated)}
        >
          {rows.map((row) => (
            <DailyMenuOverviewQueryRow
              key={row.route}
              row={row}
              onClick={() => onShowDailyMenuScreen(row.route)}
              onCount={(count) => setCounts((counts) => ({ ...counts, [row.route]: count }))}
            />
          ))}
          {!rights && (
            <>
              <Divider />
              <View style={{ padding: 16 }}>
                {/* Without a connection, the counts have failed too. So refetch everything. */}
                {areRightsSettled ? (
                  <LoadFailure result={{ refetch: refreshScreenInFront }} />
                ) : (
                  <LoadingSpinner />
                )}
              </View>
            </>
          )}
        </DailyMenuColumn>
        <InformationColumns onShowDailyMenuScreen={onShowDailyMenuScreen} />
      </IndependentParts>
    </SettledContent>
  );
}

/** The lists in which the user doesn't have to do anything. */
function InformationColumns({ onShowDailyMenuScreen }: Pick<Props, 'onShowDailyMenuScreen'>) {
  const filters = useDailyMenuContext();
  const [openedAt] = useState(() => new Date().toISOString());
  const rows = getInformationRows(filters, openedAt);

  return (
    <>
      <DailyMenuColumn title={DailyMenuStrings.keepInformed}>
        <CountedOverviewRow row={rows.followUps} onShowDailyMenuScreen={onShowDailyMenuScreen} />
        <CountedOverviewRow row={rows.internalRequests} onShowDailyMenuScreen={onShowDailyMenuScreen} />
        <CountedOverviewRow row={rows.pastDueVisits} onShowDailyMenuScreen={onShowDailyMenuScreen} />
        <DailyMenuOverviewRow
          icon={ContentPaperEdit}
          title={DailyMenuStrings.recentNotes}
          subtitle={DailyMenuStrings.recentNotesSubtitle}
          onClick={() => onShowDailyMenuScreen('RecentNotes')}
        />
        <CountedOverviewRow row={rows.escalations} onShowDailyMenuScreen={onShowDailyMenuScreen} />
      </DailyMenuColumn>
      <DailyMenuColumn title={DailyMenuStrings.appointmentsAndInsights}>
        <CountedOverviewRow row={rows.upcomingVisits} onShowDailyMenuScreen={onShowDailyMenuScreen} />
        <DailyMenuOverviewRow
          icon={MonetizationApprove}
          title={DailyMenuStrings.equipmentSpend}
          subtitle={DailyMenuStrings.equipmentSpendSubtitle}
          onClick={() => onShowDailyMenuScreen('EquipmentSpend')}
        />
        <CountedOverviewRow row={rows.activeBudgets} onShowDailyMenuScreen={onShowDailyMenuScreen} />
      </DailyMenuColumn>
    </>
  );
}
