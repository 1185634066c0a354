import { ServiceType } from '#/graphql/schema.generated';
import { getServiceTypeFilterValueAsBoolean } from './filterVariables';

const { PreventiveMaintenance, Repair } = ServiceType;

test.each([
  [undefined, undefined],
  [[], undefined],
  [[PreventiveMaintenance], true],
  [[Repair], false],
  [[Repair, PreventiveMaintenance], undefined],
])('with the service types %j, isMaintenancePlan is %s', (serviceTypes, isMaintenancePlan) => {
  expect(getServiceTypeFilterValueAsBoolean(serviceTypes)).toBe(isMaintenancePlan);
});
