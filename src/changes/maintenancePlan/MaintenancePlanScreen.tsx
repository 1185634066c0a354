import { LabelledText } from '#/components/LabelledText';
import { Card } from '#/components/layout/Card';
import { Column } from '#/components/layout/Column';
import { Section } from '#/components/layout/Section';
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
            <ScreenContent>
              <Section marginTop={0}>
                <PlanDetailsView plan={plan} />
              </Section>
              <Section>
                <Card title={Strings.scopeOfWorkSubtitle}>
                  <Markdown text={plan.scopeOfWork || '—'} />
                </Card>
              </Section>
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
  const nextServiceDate = plan.nextExpectedServiceDate;
  return (
    <Card title={Strings.planDetailsSubtitle}>
      <Column>
        <LabelledText label={Strings.facilityLabel} text={plan.facility.name} marginTop={0} />
        <LabelledText label={Strings.codeLabel} text={plan.code} />
        <LabelledText
          label={Strings.lastServiceDateLabel}
          text={lastServiceDate && DateHelper.getMomentFromString(lastServiceDate).format('MMM D, YYYY')}
        />
        <LabelledText
          label={Strings.nextWorkOrderCreationLabel}
          text={nextServiceDate && DateHelper.getMomentFromString(nextServiceDate).format('MMMM')}
        />
        <LabelledText label={Strings.servicePartnerLabel} text={plan.vendor?.name} />
        <LabelledText
          label={Strings.priceLabel}
          text={plan.variablePricing ? Strings.variablePricingText : plan.price && formatCurrency(plan.price)}
        />
        <LabelledText
          label={Strings.serviceFrequencyLabel}
          text={getFrequency({ unit: plan.serviceFrequencyUnit, value: plan.serviceFrequencyValue })}
        />
        <LabelledText
          label={Strings.billingFrequencyLabel}
          text={getFrequency({ unit: plan.billingFrequencyUnit, value: plan.billingFrequencyValue })}
        />
      </Column>
    </Card>
  );
}
