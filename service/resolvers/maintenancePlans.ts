import { ServiceCategoryStrings } from '#/strings/ServiceCategoryStrings';
import { textOrValue } from '#/strings/StringTable';
import { daysAgo } from '../clock';
import type { WorkOrder } from '../data/workOrders';
import type { Resolvers } from '../schema.generated';
import { getWorkOrdersOf } from './workOrders';

const scopeOfWork = `## Each visit

1. Clean the **filters** and the grease tray
2. Check belts and bearings
   - note what will wear out next

The checklist is at https://plans.tavo.example/checklist, the [hood manual](https://plans.tavo.example/hoods) too.

\`Switch off at panel 3 first.\``;

/** Returns the work order that a maintenance plan created. */
const findPlanned = (planId: string, workOrders: WorkOrder[]) =>
  workOrders.find(({ maintenancePlan }) => maintenancePlan?.id === planId);

export const maintenancePlanResolvers: Resolvers = {
  Query: {
    maintenancePlan: (_, { id }, context) =>
      findPlanned(id, getWorkOrdersOf(context))?.maintenancePlan ?? null,
  },
  MaintenancePlanNode: {
    facility: ({ id }, _, { records }) => findPlanned(id, records.workOrders)!.facility,
    vendor: ({ id }, _, { records }) => findPlanned(id, records.workOrders)?.vendor ?? null,
    currentWorkOrder: ({ id }, _, { records }) => findPlanned(id, records.workOrders) ?? null,
    maintenancePlanType({ id }, _, { records }) {
      const category = findPlanned(id, records.workOrders)?.serviceCategory ?? '';
      return { id: `${id}:type`, name: textOrValue(ServiceCategoryStrings, category) };
    },
    code: ({ id }) => `MP${atob(id).split(':')[1]}`,
    nextExpectedServiceDate: () => daysAgo(-70),
    billingFrequencyUnit: () => 'MONTH',
    billingFrequencyValue: () => 1,
    serviceFrequencyUnit: () => 'MONTH',
    serviceFrequencyValue: () => 3,
    price: () => '480.00',
    variablePricing: () => false,
    scopeOfWork: () => scopeOfWork,
  },
};
