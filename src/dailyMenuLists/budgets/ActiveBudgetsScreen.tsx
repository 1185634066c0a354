import type { ComponentProps } from 'react';
import { AccountingCalculator } from '#/components/icons/AccountingCalculator';
import { CalendarRefresh } from '#/components/icons/CalendarRefresh';
import { CurrencyDollarCircle2 } from '#/components/icons/CurrencyDollarCircle2';
import { Hierarchy6 } from '#/components/icons/Hierarchy6';
import { ToolsWrench } from '#/components/icons/ToolsWrench';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { DailyMenuCard } from '#/dailyMenu/cards/DailyMenuCard';
import { PrimaryDetails } from '#/dailyMenu/cards/PrimaryDetails';
import { useDailyMenuContext } from '#/dailyMenu/DailyMenuContextProvider';
import { DailyMenuItemScreen } from '#/dailyMenu/DailyMenuItemScreen';
import { DateHelper, TimestampFormat } from '#/formatting/DateHelper';
import { ExpenseType, ServiceCategory } from '#/graphql/schema.generated';
import { DailyMenuActiveBudgetsStrings as Strings } from '#/strings/DailyMenuActiveBudgetsStrings';
import { format, textOrValue } from '#/strings/StringTable';
import { ServiceCategoryStrings } from '#/strings/shared/ServiceCategoryStrings';
import { SpentBar, TotalAmount } from '../shared/SpendAmounts';
import {
  type Facility_DailyMenuScreen_BugetSummaryFragment as Budget,
  Facility_DailyMenuScreen_GetActiveBudgetsDocument,
} from './ActiveBudgetsScreen.generated';
import { BudgetSpecificationRow } from './BudgetSpecificationRow';

const allCategories = Object.values(ServiceCategory);

/** Lists the organization's active budgets, and how much of each is spent. */
export function ActiveBudgetsScreen() {
  const { clientId } = useDailyMenuContext();
  return (
    <DailyMenuItemScreen
      title={Strings.title}
      query={Facility_DailyMenuScreen_GetActiveBudgetsDocument}
      variables={{ clientId }}
      resultKey="budgets"
      emptyStateIcon={AccountingCalculator}
      emptyStateText={Strings.emptyState}
      renderItem={(budget) => <BudgetCard budget={budget} />}
    />
  );
}

function BudgetCard({ budget }: { budget: Budget }) {
  const { name, startDate, endDate, totalAmount, spentAmount, configuration } = budget;
  const specifications = getSpecifications(configuration);
  const start = DateHelper.formatTimestamp(startDate, TimestampFormat.MONTH_DAY);
  const end = DateHelper.formatTimestamp(endDate, TimestampFormat.DATE);
  return (
    <DailyMenuCard>
      <PrimaryDetails>
        <Column gap={24}>
          <Column gap={8}>
            <Typography role="body-bold">{name}</Typography>
            <Column gap={16}>
              <Typography role="body-small">{`${start} - ${end}`}</Typography>
              {specifications.length > 0 && (
                <Column gap={8}>
                  {specifications.map((specification) => (
                    <BudgetSpecificationRow key={specification.color} {...specification} />
                  ))}
                </Column>
              )}
            </Column>
          </Column>
          {Number(totalAmount) > 0 && (
            <SpentBar label={Strings.spentTitle} spent={spentAmount ?? 0} total={Number(totalAmount)} />
          )}
          <TotalAmount label={Strings.totalBudget} amount={totalAmount} />
        </Column>
      </PrimaryDetails>
    </DailyMenuCard>
  );
}

type Specification = ComponentProps<typeof BudgetSpecificationRow>;

/** Returns what the budget is limited to. A budget without limits has no specifications. */
function getSpecifications(configuration: Budget['configuration']): Specification[] {
  if (!configuration) return [];
  const { isCapex, isOpex, isMaintenancePlan, isOnDemand } = configuration;
  const serviceCategories = configuration.serviceCategories ?? [];
  const { expenseType, serviceType } = Strings;
  const specifications: Specification[] = [];
  if (Boolean(isCapex) !== Boolean(isOpex)) {
    specifications.push({
      Icon: CurrencyDollarCircle2,
      color: 'highlight',
      description: expenseType[isCapex ? ExpenseType.Capex : ExpenseType.Opex],
    });
  }
  if (Boolean(isMaintenancePlan) !== Boolean(isOnDemand)) {
    specifications.push({
      Icon: isMaintenancePlan ? CalendarRefresh : ToolsWrench,
      color: 'decorative4',
      description: isMaintenancePlan ? serviceType.maintenancePlan : serviceType.onDemand,
    });
  }
  const [category, ...others] = serviceCategories;
  if (category && allCategories.some((known) => !serviceCategories.includes(known))) {
    specifications.push({
      Icon: Hierarchy6,
      color: 'decorative1',
      description:
        others.length === 0
          ? textOrValue(ServiceCategoryStrings, category)
          : format(Strings.serviceCategories, serviceCategories.length),
    });
  }
  return specifications;
}
