import type { ServiceType } from '#/graphql/schema.generated';

export const ServiceTypeStrings = {
  PREVENTIVE_MAINTENANCE: 'Maintenance',
  REPAIR: 'Repairs',
} as const satisfies Record<ServiceType, string>;
