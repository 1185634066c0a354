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

/** Names of the categories that budgets use. All others are shown as the service's own value. */
export const ServiceCategoryStrings = known;
