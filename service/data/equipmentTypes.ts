import { globalId } from '../globalId';
import type { EquipmentCategoryServiceCategory } from '../schema.generated';

/** A type of equipment in the tree of types. */
export type EquipmentType = {
  id: string;
  name: string;
  /** Of a top-level type. */
  serviceCategory: EquipmentCategoryServiceCategory | null;
  taxonomyNode: { id: string; name: string } | null;
  /** The type itself, then what it belongs to, up to the top-level type. */
  path: EquipmentType[];
};

type Samples = { [name: string]: Samples };

const kitchen: Samples = {
  Cooking: {
    'Combi Oven': {},
    'Convection Oven': {},
    'Deck Oven': {},
    'Flat-Top Grill': {},
    Fryer: {},
    Range: {},
    Steamer: {},
  },
  Preparation: { 'Dough Mixer': {}, 'Food Processor': {}, Slicer: {} },
  'Holding Cabinet': {},
  Toaster: {},
};

const cooling: Samples = {
  'Walk-In': { 'Walk-In Cooler': {}, 'Walk-In Freezer': {} },
  'Reach-In': { 'Reach-In Freezer': {}, 'Reach-In Refrigerator': {} },
  'Display Case': {},
  'Prep Table': {},
};

/** All types, each after the one that it belongs to. */
export function createEquipmentTypes(): EquipmentType[] {
  const types: EquipmentType[] = [];

  const add = (name: string, below: Samples, parent?: EquipmentType): EquipmentType => {
    const type: EquipmentType = {
      id: globalId('EquipmentCategory', types.length + 1),
      name,
      serviceCategory: null,
      taxonomyNode: null,
      path: [],
    };
    type.path = [type, ...(parent?.path ?? [])];
    types.push(type);
    for (const [name, samples] of Object.entries(below)) add(name, samples, type);
    return type;
  };

  add('Kitchen Equipment', kitchen).serviceCategory = 'FOOD_EQUIPMENT';
  add('Cooling Equipment', cooling).serviceCategory = 'REFRIGERATION';
  return types;
}
