import { useDeferredValue, useState } from 'react';
import { View } from 'react-native';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { LoadingView } from '#/components/feedback/LoadingView';
import { IconButton } from '#/components/IconButton';
import { ContentPaperEdit } from '#/components/icons/ContentPaperEdit';
import { MonetizationApprove } from '#/components/icons/MonetizationApprove';
import { Search } from '#/components/icons/Search';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Spacer } from '#/components/layout/Spacer';
import { useAccountState } from '#/screen/AccountBanners';
import { Screen, ScreenHeader, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { SettledContent } from '#/screen/SettledContent';
import { DailyMenuStrings } from '#/strings/DailyMenuStrings';
import { useDailyMenuContext } from '../DailyMenuContextProvider';
import type { DailyMenuList } from '../dailyMenuRoutes';
import { NewRequestButton, newRequestButtonSpace } from '../NewRequestButton';
import { useGetInvoiceApprovalStrategyQuery } from './approvalStrategy.generated';
import { Banner } from './Banner';
import { CountedOverviewRow } from './CountedOverviewRow';
import { DailyMenuColumn } from './DailyMenuColumn';
import { DailyMenuFilterBar } from './DailyMenuFilterBar';
import { DailyMenuOverviewQueryRow } from './DailyMenuOverviewQueryRow';
import { DailyMenuOverviewRow } from './DailyMenuOverviewRow';
import { useFacility_DailyMenuScreen_GetOrganizationPermissionsQuery } from './DailyMenuOverviewScreen.generated';
import { getActionRows } from './getActionRows';
import { getInformationRows } from './getInformationRows';
import type { Count } from './useCount';

type Props = {
  onShowNewRequest(): void;
  onShowDailyMenuScreen(list: DailyMenuList): void;
  onSelectSearch(): void;
};

/** What the app opens on: everything that needs the manager's attention, counted. */
export function DailyMenuOverviewScreen(props: Props) {
  const { clientId } = useDailyMenuContext();
  // Nothing that was counted for one organization shows in another.
  return clientId ? <Overview key={clientId} {...props} /> : <LoadingView />;
}

function Overview({ onShowNewRequest, onShowDailyMenuScreen, onSelectSearch }: Props) {
  const filters = useDailyMenuContext();
  const { clientId, me } = filters;
  const { isSuspended } = useAccountState();
  // The rows are rendered once the screen stands.
  const hasBegun = useDeferredValue(true, false);
  const [counts, setCounts] = useState<Record<string, Count | undefined>>({});

  const permissions = useFacility_DailyMenuScreen_GetOrganizationPermissionsQuery({
    variables: { id: clientId },
  });
  const strategy = useGetInvoiceApprovalStrategyQuery({ variables: { clientId } });

  const rights = permissions.data?.clientOrganization;
  const hasAskedForRights = Boolean(permissions.data || permissions.error);
  const actionRows = getActionRows({
    userId: me?.id,
    filters,
    permissions: rights,
    strategy: strategy.data?.invoiceApprovalSettings?.strategy,
  });
  const actionCounts = actionRows.filter(({ isShown }) => isShown).map(({ route }) => counts[route]);
  const total = actionCounts.reduce((sum, count) => sum + (count?.count ?? 0), 0);
  const isCounted = rights && strategy.data && actionCounts.every((count) => count?.count !== undefined);
  // These decide which rows there are.
  const isSettled =
    hasAskedForRights && Boolean(strategy.data || strategy.error) && Boolean(counts.Incidents?.isSettled);

  return (
    <Screen
      queryResultsToRefresh={[permissions, strategy]}
      action={<IconButton icon={Search} onPress={onSelectSearch} />}
    >
      <ScreenScrollView contentContainerStyle={{ paddingBottom: newRequestButtonSpace }}>
        <ScreenTitle>{DailyMenuStrings.title}</ScreenTitle>
        <Spacer size={16} />
        <ScreenHeader background="default">
          <DailyMenuFilterBar />
        </ScreenHeader>
        <Column gap={32} paddingHorizontal={24} paddingVertical={16}>
          <Banner
            userFirstName={me?.firstName ?? ''}
            hasRemainingTasks={total > 0 || (isCounted ? false : undefined)}
          />
          <SettledContent isSettled={isSettled}>
            {hasBegun && (
              <Column gap={32}>
                <DailyMenuColumn
                  title={DailyMenuStrings.actionRequired}
                  total={total}
                  isTotalOutdated={actionCounts.some((count) => count?.isOutdated)}
                >
                  {actionRows.map((row) => (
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
                        {hasAskedForRights ? <LoadFailure result={permissions} /> : <LoadingSpinner />}
                      </View>
                    </>
                  )}
                </DailyMenuColumn>
                <InformationColumns onShowDailyMenuScreen={onShowDailyMenuScreen} />
              </Column>
            )}
          </SettledContent>
        </Column>
      </ScreenScrollView>
      <NewRequestButton isSuspended={isSuspended} onShowNewRequest={onShowNewRequest} />
    </Screen>
  );
}

/** The lists that are good to know about. */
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
