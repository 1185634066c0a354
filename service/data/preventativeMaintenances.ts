import { getLocalTime } from '../clock';
import { globalId } from '../globalId';
import type { PreventativeMaintenanceFrequencyUnit } from '../schema.generated';
import type { createOrganizations, Facility } from './organizations';
import type { User } from './users';

/** Maintenance that the organization's own staff repeats regularly at a facility. */
export type PreventativeMaintenance = {
  id: string;
  title: string;
  facility: Facility;
  nextWorkOrderCreationDate: string;
  frequencyUnit: PreventativeMaintenanceFrequencyUnit;
  frequencyValue: number;
  recurrenceDayOfMonth: number | null;
  teamMembers: User[];
};

const samples: [
  facilityCode: string,
  title: string,
  unit: PreventativeMaintenanceFrequencyUnit,
  nextInDays: number,
  usernames: string[],
  dayOfMonth?: number,
][] = [
  ['HBR', 'Flush the floor drains', 'WEEKLY', 3, ['technician', 'grace']],
  ['HBR', 'Wipe down the ice machine', 'DAILY', 1, ['grace']],
  ['OLD', 'Check all lights', 'MONTHLY', 12, ['technician'], 1],
  ['LKS', 'Test the emergency exits', 'YEARLY', 40, ['manager']],
  ['HBR', 'Count the fire blankets', 'MONTHLY', 6, ['grace'], 31],
  ['HBR', 'Repaint the loading bay lines', 'YEARLY', 9, ['technician']],
];

export const createPreventativeMaintenances = (
  { kitchens }: ReturnType<typeof createOrganizations>,
  users: User[],
): PreventativeMaintenance[] =>
  samples.map(([facilityCode, title, frequencyUnit, nextInDays, usernames, dayOfMonth], index) => {
    const facility = kitchens.facilities.find(({ code }) => code === facilityCode)!;
    return {
      id: globalId('PreventativeMaintenance', index + 1),
      title,
      facility,
      nextWorkOrderCreationDate: getLocalTime(facility.timezone, nextInDays, '06:00'),
      frequencyUnit,
      frequencyValue: 1,
      recurrenceDayOfMonth: dayOfMonth ?? null,
      teamMembers: users.filter(({ username }) => usernames.includes(username)),
    };
  });
