import { Field } from '#/components/fields/Field';
import { Card } from '#/components/layout/Card';
import { Column } from '#/components/layout/Column';
import { Markdown } from '#/components/Markdown';
import { DateHelper } from '#/formatting/DateHelper';
import { useCurrencyFormatter } from '#/formatting/useCurrencyFormatter';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { MaintenancePlanDetailsScreenStrings as Strings } from '#/strings/MaintenancePlanDetailsScreenStrings';
import { getFrequency } from './getFrequency';
import {
  type FetchMaintenancePlanDetailsScreenDataQuery,
  useFetchMaintenancePlanDetailsScreenDataQuery,
} from './MaintenancePlanScreen.generated';

type Plan = NonNullable<FetchMaintenancePlanDetailsScreenDataQuery['maintenancePlan']>;

/** Shows a maintenance plan, which is work that a vendor does regularly at a facility. */
export function MaintenancePlanScreen({ maintenancePlanId }: { maintenancePlanId: string }) {
  const result = useFetchMaintenancePlanDetailsScreenDataQuery({ variables: { maintenancePlanId } });
  return (
    <Screen navigationType="back" queryResultsToRefresh={[result]}>
      <WhenLoaded result={result} value={result.data?.maintenancePlan}>
        {(plan) => (
          <ScreenScrollView>
            <ScreenTitle>{plan.maintenancePlanType?.name}</ScreenTitle>
            <ScreenContent gap={32}>
              <PlanDetailsView plan={plan} />
              <Card title={Strings.scopeOfWorkSubtitle}>
                <Markdown text={plan.scopeOfWork || '—'} />
              </Card>
            </ScreenContent>
          </ScreenScrollView>
        )}
      </WhenLoaded>
    </Screen>
  );
}

function PlanDetailsView({ plan }: { plan: Plan }) {
  const formatCurrency = useCurrencyFormatter();
  const lastServiceDate = plan.currentWorkOrder?.completedOn;
  return (
    <Card title={Strings.planDetailsSubtitle}>
      <Column gap={24}>
        <Field label={Strings.facilityLabel}>{plan.facility.name}</Field>
        <Field label={Strings.codeLabel}>{plan.code}</Field>
        <Field label={Strings.lastServiceDateLabel}>
          {lastServiceDate && DateHelper.getMomentFromString(lastServiceDate).format('MMM D, YYYY')}
        </Field>
        <Field label={Strings.nextWorkOrderCreationLabel}>
          {plan.nextExpectedServiceDate &&
            DateHelper.getMomentFromString(plan.nextExpectedServiceDate).format('MMMM')}
        </Field>
        <Field label={Strings.servicePartnerLabel}>{plan.vendor?.name}</Field>
        <Field label={Strings.priceLabel}>
          {plan.variablePricing ? Strings.variablePricingText : plan.price && formatCurrency(plan.price)}
        </Field>
        <Field label={Strings.serviceFrequencyLabel}>
          {getFrequency({ unit: plan.serviceFrequencyUnit, value: plan.serviceFrequencyValue })}
        </Field>
        <Field label={Strings.billingFrequencyLabel}>
          {getFrequency({ unit: plan.billingFrequencyUnit, value: plan.billingFrequencyValue })}
        </Field>
      </Column>
    </Card>
  );
}
