import { daysAgo } from '../clock';
import { getContentType } from '../contentTypes';
import { globalId } from '../globalId';
import { getSampleKey } from '../storage';
import type { User } from './users';
import type { Source } from './workOrderSamples';

/** A file that is attached to a work order. */
export type Attachment = {
  id: string;
  /** Key of the file in the service's storage. */
  key: string;
  fileContentType: string;
  label: string;
  createdAt: string;
  attachedBy: User | null;
};

/** Typical attachments of a repair, newest first. */
const files: [label: string, file: string, username: string][] = [
  ['Service report, second visit.pdf', 'service-report.pdf', 'manager'],
  ['Door seal.jpg', 'door-seal.jpg', 'manager'],
  ['../x.txt', 'access-notes.txt', 'manager'],
  ['Where the oven stands.png', 'floor-plan.png', 'grace'],
  ['Parts that the vendor ordered.pdf', 'parts-list.pdf', 'vendor'],
  ['Temperatures of Monday.csv', 'temperatures.csv', 'grace'],
  ['Type plate.jpg', 'type-plate.jpg', 'manager'],
  ['Service report of the first visit, with everything that was checked.pdf', 'service-report.pdf', 'vendor'],
  ['Oven from the front.jpg', 'oven.jpg', 'grace'],
  ['How to get in.txt', 'access-notes.txt', 'manager'],
  ['Parts list.pdf', 'parts-list.pdf', 'manager'],
  ['Seal, upper left.jpg', 'door-seal.jpg', 'vendor'],
  ['Temperatures of Sunday.csv', 'temperatures.csv', 'grace'],
  ['Temperatures of Saturday.csv', 'temperatures.csv', 'grace'],
  ['Temperatures of Friday.csv', 'temperatures.csv', 'grace'],
  ['Kitchen plan.png', 'floor-plan.png', 'manager'],
  ['Report of the yearly check.pdf', 'service-report.pdf', 'staff'],
  ['Type plate, old oven.jpg', 'type-plate.jpg', 'staff'],
  ['Spare parts.pdf', 'parts-list.pdf', 'manager'],
  ['Notes for the night shift.txt', 'access-notes.txt', 'grace'],
  ['Oven on the day of delivery.jpg', 'oven.jpg', 'manager'],
  ['Warranty.pdf', 'service-report.pdf', 'manager'],
];

export function createAttachments(
  { key, age, details }: Source,
  findUser: (username: string) => User | null,
): Attachment[] {
  const count = details.files ?? 0;
  return files.slice(0, count).map(([label, file, username], index) => ({
    id: globalId('Attachment', key * 100 + index),
    key: getSampleKey(file),
    fileContentType: getContentType(file),
    label,
    createdAt: daysAgo((age * (index + 1)) / (count + 1)),
    attachedBy: findUser(username),
  }));
}
