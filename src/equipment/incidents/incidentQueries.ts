import { Facility_DailyMenuScreen_DailyMenu_GetOngoingIncidentsDocument } from '#/dailyMenuLists/incidents/DailyMenuIncidentsScreen.generated';
import { Facility_EquipmentDetails_GetEquipmentIncidentsDocument } from './IncidentsScreen.generated';

/** The queries of all lists with incidents. Nothing else on these screens changes with an incident. */
export const incidentQueries = [
  Facility_EquipmentDetails_GetEquipmentIncidentsDocument,
  Facility_DailyMenuScreen_DailyMenu_GetOngoingIncidentsDocument,
];
