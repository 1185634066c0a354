import { globalId } from '../globalId';
import type { ServiceCategory } from '../schema.generated';

export type Symptom = { id: string; description: string };

/** A node in the tree of things that can be repaired, with the problems that they can have. */
export type TaxonomyNode = {
  id: string;
  name: string;
  serviceCategory: ServiceCategory;
  parent: TaxonomyNode | null;
  symptoms: Symptom[];
};

/** The content of a node: more nodes, or the problems at this one. */
type Branches = { [name: string]: Branches | string[] };

/** The other categories have no tree, so users describe their issues in words. */
const trees: Partial<Record<ServiceCategory, Branches>> = {
  ELECTRICAL: {
    Lighting: ['Flickers', 'Doesn’t turn on'],
    'Outlets and switches': ['No power', 'Sparks or smells burnt'],
    'Breaker panel': ['Breaker trips', 'Buzzes'],
  },
  FOOD_EQUIPMENT: {
    Oven: ['Door doesn’t close', 'Doesn’t heat', 'Heats unevenly'],
    Fryer: ['Oil doesn’t get hot', 'Leaks oil', 'Trips after some minutes'],
    'Grill and range': ['Burner doesn’t light', 'Heats unevenly'],
  },
  HEATING_COOLING_HVAC: {
    'Rooftop unit': ['Not cooling', 'Not heating', 'Loud'],
    Thermostat: ['Display is dark', 'Shows a wrong temperature'],
  },
  ICE_MACHINE: { 'Ice machine': ['Makes no ice', 'Makes too little ice', 'Leaks water'] },
  PLUMBING: {
    Drain: {
      'Floor drain': ['Backs up', 'Smells'],
      'Sink drain': ['Drains slowly or not at all', 'Leaks'],
      'Grease interceptor': { Inlet: ['Clogged'], Lid: ['Broken', 'Doesn’t close'] },
    },
    Faucet: ['Drips', 'No hot water', 'Handle is loose'],
    Toilet: ['Clogged', 'Runs all the time', 'Leaks at the floor'],
  },
  REFRIGERATION: {
    Cooler: ['Too warm', 'Ices up', 'Door doesn’t close'],
    Freezer: ['Too warm', 'Ices up', 'Alarm sounds'],
  },
};

export const taxonomyNodes: TaxonomyNode[] = [];

let symptomCount = 0;

const createSymptoms = (descriptions: string[]): Symptom[] =>
  descriptions.map((description) => {
    symptomCount += 1;
    return { id: globalId('Symptom', symptomCount), description };
  });

function add(
  name: string,
  serviceCategory: ServiceCategory,
  below: Branches | string[],
  parent: TaxonomyNode | null,
) {
  const node: TaxonomyNode = {
    id: globalId('TaxonomyNode', taxonomyNodes.length + 1),
    name,
    serviceCategory,
    parent,
    symptoms: [],
  };
  taxonomyNodes.push(node);
  if (Array.isArray(below)) {
    node.symptoms = createSymptoms(below);
  } else {
    for (const [name, branches] of Object.entries(below)) add(name, serviceCategory, branches, node);
  }
}

for (const [category, branches] of Object.entries(trees)) {
  add(category, category as ServiceCategory, branches, null);
}

/** Problems of equipment types that have no node in a tree. */
export const symptomsByType: Record<string, Symptom[]> = {
  'Dough Mixer': createSymptoms(['Bowl doesn’t turn', 'Stops under load']),
  Slicer: createSymptoms(['Blade is dull', 'Guard is loose']),
};

type FoundSymptom = { symptom: Symptom; node: TaxonomyNode | null };

/** Returns the first symptom that matches, with its node in a tree. */
export function findSymptom(
  isWanted: (symptom: Symptom, node: TaxonomyNode | null) => boolean,
): FoundSymptom | undefined {
  const all: FoundSymptom[] = [
    ...taxonomyNodes.flatMap((node) => node.symptoms.map((symptom) => ({ symptom, node }))),
    ...Object.values(symptomsByType)
      .flat()
      .map((symptom) => ({ symptom, node: null })),
  ];
  return all.find(({ symptom, node }) => isWanted(symptom, node));
}

/** Returns the names on the path to a symptom. The root of a tree has no name to show. */
export function getDiscoveryPath({ symptom, node }: FoundSymptom): string[] {
  const names = [symptom.description];
  for (let place = node; place?.parent; place = place.parent) names.unshift(place.name);
  return names;
}
