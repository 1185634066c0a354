import { globalId } from '../globalId';
import { getSampleKey } from '../storage';
import { findSymptom, getDiscoveryPath, type Symptom, type TaxonomyNode } from './issueTrees';
import type { User } from './users';
import type { Source } from './workOrderSamples';
import { longestRepair } from './workOrderSamples';

/** The problem as the people on site described it, and the person to contact about it. */
export type Issue = {
  description: string | null;
  /** Keys of the photos in the storage. */
  images: string[];
  symptom: Symptom | null;
  symptomDiscoveryPath: string[];
  taxonomyNode: TaxonomyNode | null;
  isUnderWarranty: boolean;
  facilityAccessInfo: string | null;
  requestorName: string | null;
  submittedBy: User | null;
  pointOfContact: {
    id: string;
    user: User | null;
    fullName: string | null;
    phoneNumber: string | null;
  } | null;
};

/** Symptoms in the issue trees, by words that the text of a problem contains. */
const symptoms: [words: string, place: string, symptom: string][] = [
  ['flicker', 'Lighting', 'Flickers'],
  ['bulbs', 'Lighting', 'Doesn’t turn on'],
  ['no power', 'Outlets and switches', 'No power'],
  ['Breaker', 'Breaker panel', 'Breaker trips'],
  ['oven door', 'Oven', 'Door doesn’t close'],
  ['fryer', 'Fryer', 'Trips after some minutes'],
  ['grill', 'Grill and range', 'Heats unevenly'],
  ['Dining room stays', 'Rooftop unit', 'Not cooling'],
  ['Thermostat', 'Thermostat', 'Display is dark'],
  ['Ice machine', 'Ice machine', 'Makes too little ice'],
  ['Not enough ice', 'Ice machine', 'Makes too little ice'],
  ['Floor drain', 'Floor drain', 'Backs up'],
  ['Slow drain', 'Sink drain', 'Drains slowly or not at all'],
  ['drips', 'Faucet', 'Drips'],
  ['toilet', 'Toilet', 'Runs all the time'],
  ['freezer', 'Freezer', 'Ices up'],
  ['Walk-in cooler', 'Cooler', 'Too warm'],
  ['Salad bar', 'Cooler', 'Too warm'],
  ['fridge', 'Cooler', 'Too warm'],
];

const circumstances = [
  'We noticed it when we opened.',
  'It started during the lunch rush.',
  'It has been like this since the weekend.',
  'It comes and goes.',
];

const longStory = `The door of the combi oven **doesn’t seal** any more. Steam comes out at the top left, and the floor in front of it gets wet.

- worse above 400 °F
- the gasket was cleaned twice
- see https://manuals.tavo.example/combi-oven

Please don’t come between 12 and 2.`;

export function createIssue(
  { key, problem, details }: Source,
  findUser: (username: string) => User | null,
): Partial<Issue> {
  const [, place, symptom] = symptoms.find(([words]) => problem.includes(words)) ?? [];
  const found = findSymptom(({ description }, node) => node?.name === place && description === symptom);
  // Some work orders name a colleague as contact, others only the front desk.
  const contact =
    key % 3 === 0
      ? { user: null, fullName: 'Front desk', phoneNumber: '+12125550190' }
      : { user: findUser(key % 3 === 1 ? 'manager' : 'grace'), fullName: null, phoneNumber: null };
  return {
    description:
      problem === longestRepair ? longStory : `${problem}. ${circumstances[key % circumstances.length]}`,
    images: (details.photos ?? []).map(getSampleKey),
    symptom: found?.symptom ?? null,
    symptomDiscoveryPath: found ? getDiscoveryPath(found) : [],
    taxonomyNode: found?.node ?? null,
    isUnderWarranty: details.warranty ?? false,
    facilityAccessInfo: key % 2 ? 'Ring at the kitchen door and ask for the manager.' : null,
    submittedBy: findUser('manager'),
    pointOfContact: { id: globalId('PointOfContact', key), ...contact },
  };
}
