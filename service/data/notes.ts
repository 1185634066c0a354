import { daysAgo } from '../clock';
import { globalId } from '../globalId';
import type { NoteSource } from '../schema.generated';
import type { User } from './users';
import type { Source } from './workOrderSamples';
import type { WorkOrder } from './workOrders';

/** A message about a work order. */
export type Note = {
  id: string;
  createdAt: string;
  createdBy: User | null;
  sourceUserType: NoteSource | null;
  message: string;
  workOrder: WorkOrder;
};

const sides: Record<string, NoteSource> = {
  manager: 'CLIENT',
  grace: 'CLIENT',
  vendor: 'VENDOR',
  staff: 'TAVO',
};

/** A conversation that fits any repair, oldest first. */
const conversation: [username: keyof typeof sides, message: string][] = [
  ['manager', 'We can work around it until Thursday, but not over the weekend.'],
  ['vendor', 'Thanks, we have it. Is there parking for a van behind the building?'],
  ['grace', 'Yes, next to the loading dock. Please ring the bell, the door is locked before 10 am.'],
  ['staff', 'Hi both, I look after this work order. Write here and I will see it.'],
  ['manager', 'Could somebody tell us a time for the first visit? We have a delivery in the morning.'],
  ['vendor', 'Between 9 and 11, I will call half an hour before.'],
  ['manager', 'Works for us.'],
  ['vendor', 'On the way. Traffic on the bridge, fifteen minutes later than planned.'],
  ['grace', 'No problem, the kitchen knows.'],
  [
    'vendor',
    'Had a first look. Two parts are worn:\n\n1. the upper hinge\n2. the gasket, all the way round\n\nI have the hinge in the van, the gasket has to be ordered. I took pictures of the type plate and of both parts, they are with the visit.',
  ],
  ['manager', 'How long does the gasket take?'],
  ['vendor', 'Three to five working days.'],
  ['staff', 'The manufacturer has one in stock in Newark. I asked for express shipping at no extra cost.'],
  ['manager', 'Thank you, Sam!'],
  ['grace', 'The night shift says it now makes a clicking noise. Can we go on using it?'],
  ['vendor', 'Yes, that is the new hinge settling. Switch it off if you smell anything burnt.'],
  ['grace', 'Nothing of that kind so far.'],
  ['staff', 'The part has left the warehouse.'],
  ['vendor', 'We will send a quote for the second visit today.'],
  ['manager', 'Please put labor and parts in separate lines, accounting asks for it.'],
  ['vendor', 'Done. It is valid for two weeks.'],
  ['manager', 'Got it, I am looking at it with our owner tomorrow.'],
];

/**
 * Returns the first notes of the conversation. Without a vendor, only the organization's own people write.
 */
export function createNotes(
  { key, age, details }: Source,
  workOrder: WorkOrder,
  findUser: (username: string) => User | null,
): Note[] {
  const count = details.notes ?? 0;
  return conversation
    .filter(([username]) => workOrder.vendor || sides[username] === 'CLIENT')
    .slice(0, count)
    .map(([username, message], index) => ({
      id: globalId('WorkOrderNote', key * 100 + index),
      createdAt: daysAgo(age * (1 - (index + 1) / (count + 1))),
      createdBy: findUser(username),
      sourceUserType: sides[username]!,
      message,
      workOrder,
    }))
    .reverse();
}
