import { globalId } from '../globalId';
import type { ServiceCategory, VendorStatus } from '../schema.generated';

export type Vendor = {
  id: string;
  name: string;
  /** If `status` is missing, the account is active. */
  profile: { id: string; phone: string | null; email: string | null; status?: VendorStatus };
};

type Sample = [name: string, phone: string | null, categories: ServiceCategory[]];

const samples: Sample[] = [
  ['Frostline Refrigeration', '+12125550121', ['REFRIGERATION', 'ICE_MACHINE', 'BEVERAGE_EQUIPMENT']],
  ['Harbor Heating & Air', '+12125550122', ['HEATING_COOLING_HVAC', 'HOODS', 'GAS_BOILERS']],
  ['Clearwater Plumbing & Drain', '+12125550123', ['PLUMBING', 'GREASE_TRAP', 'HOT_WATER_TANK', 'BACKFLOW']],
  ['Brightwire Electric', '+13125550124', ['ELECTRICAL', 'EMERGENCY_LIGHTS', 'SIGNAGE', 'GENERATORS']],
  ['Line Cook Equipment Repair', '+13125550125', ['FOOD_EQUIPMENT', 'WARE_WASHING_EQUIPMENT']],
  ['Redbox Fire Protection', '+14155550126', ['FIRE_SUPPRESSION', 'FIRE_ALARMS']],
  // This vendor has no phone number on file.
  ['Greenleaf Pest Control', null, ['PEST_CONTROL']],
];

const [generalName, generalPhone] = ['Handy Brothers Building Care', '+12155550127'];

/**
 * Finds the vendor for a service category. The general vendor does everything that has no vendor of its own.
 */
export type FindVendor = (category?: string) => Vendor;

export function createVendors(): FindVendor {
  const create = (name: string, phone: string | null, key: number, email: string | null = null): Vendor => ({
    id: globalId('Vendor', key),
    name,
    profile: { id: globalId('VendorProfile', key), phone, email },
  });
  const general = create(generalName, generalPhone, samples.length + 1);
  const vendors = new Map(
    samples.flatMap(([name, phone, categories], index) => {
      const vendor = create(name, phone, index + 1, `office@${name.split(' ')[0]!.toLowerCase()}.example`);
      return categories.map((category): [string, Vendor] => [category, vendor]);
    }),
  );
  return (category = '') => vendors.get(category) ?? general;
}
