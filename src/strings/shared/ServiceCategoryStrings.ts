import { ServiceCategoryStrings as AllCategories } from '#/strings/ServiceCategoryStrings';

const {
  ASBESTOS,
  AUDITS,
  CLOSED_CIRCUIT_TELEVISION,
  DRIVE_THU_ITEMS,
  EMERGENCY_LIGHTS,
  FIRE_ALARMS,
  FIXTURES,
  MENU_SCREENS,
  PACK_SCREENS,
  ...known
} = AllCategories;

/** The categories that budgets name; the others show as the service's value. */
export const ServiceCategoryStrings = known;
