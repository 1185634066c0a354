import { globalId } from '../globalId';
import type { ServiceCategory, VendorStatus } from '../schema.generated';

type Money = [lowestRate: string, highestRate: string, minimum: string];

/** A vendor that can do a job, with its record so far. */
export type Match = {
  vendor: {
    id: string;
    name: string;
    profile: {
      id: string;
      phone: string;
      email: string;
      status: VendorStatus;
      favoritedBrands: { id: string; name: string }[];
    };
  };
  serviceCategory: ServiceCategory | null;
  qualityScore: number | null;
  completedWorkOrderCount: number;
  positiveReviewCount: number;
  negativeReviewCount: number;
  firstTimeFixRate: number | null;
  timeToOnsite: number | null;
  isMpProvider: boolean;
  isNewToFacility: boolean;
  isInherited: boolean;
  isVerified: boolean;
  willBypassExpiry: boolean;
  dispatchEnabled: boolean;
  vendorSkills: { id: string; description: string }[];
  vendorPriceRate: {
    id: string;
    hourlyLabourRate: string;
    hourlyLabourRateLowerBound: string;
    hourlyLabourRateUpperBound: string;
    minServiceCallRate: string;
    minServiceCallHours: string;
    updatedAt: string | null;
  } | null;
};

/** Values of a sample vendor that differ from those of a vendor without a history. */
type Details = {
  status?: VendorStatus;
  score?: number;
  /** Numbers of completed jobs, of good reviews and of bad reviews. */
  jobs?: [done: number, liked: number, disliked: number];
  fixRate?: number;
  daysToOnsite?: number;
  rates?: Money;
  brands?: string[];
  skills?: string[];
  isMpProvider?: true;
  isKnown?: true;
};

type Sample = [name: string, details?: Details];

const skills = [
  'Walk-in coolers',
  'Reach-in coolers',
  'Blast chillers',
  'Ice machines',
  'Compressor replacement',
  'Refrigerant leaks',
  'Door gaskets',
  'Defrost timers',
  'Evaporator coils',
  'Condenser cleaning',
  'Temperature sensors',
  'Control boards',
];

// biome-ignore format: one vendor a line reads as a table.
const samples = {
  /** One vendor for each status that an account can have. */
  favourites: [
    ['Northside Mechanical', { score: 4.8, jobs: [212, 61, 3], fixRate: 0.91, daysToOnsite: 1, rates: ['95', '120', '180'], skills, isMpProvider: true, isKnown: true }],
    ['Anchor Facility Services', { status: 'AGREEMENT_PENDING', score: 4.4, jobs: [48, 12, 2], daysToOnsite: 2, rates: ['85', '85', '150'], isKnown: true }],
    ['Olive & Sons Repairs', { status: 'PENDING_INVITE_ACCEPTED' }],
    ['Quickfix Kitchen Care', { status: 'PAUSED', score: 4.1, jobs: [75, 20, 6], isKnown: true }],
    ['Old Port Maintenance', { status: 'DEACTIVATED', jobs: [9, 1, 4], isKnown: true }],
    ['Brand New Trades', { status: 'NEW' }],
    ['Waiting Room Repairs', { status: 'WAITLISTED' }],
    ['Turned Down Trades', { status: 'DECLINED' }],
  ],
  verified: [
    ['Summit Commercial Repair', { score: 4.9, jobs: [540, 190, 4], fixRate: 0.88, daysToOnsite: 1, rates: ['110', '135', '200'], brands: ['Copper Kettle', 'Blue Door Diners', 'Harvest Table'] }],
    ['Evergreen Building Services', { score: 4.7, jobs: [318, 95, 7], fixRate: 0.74, daysToOnsite: 2, rates: ['90', '115', '165'], brands: ['Harvest Table'] }],
  ],
  directory: [
    ['Able Hands Repair', { score: 4.2, jobs: [31, 8, 1], rates: ['80', '100', '140'] }],
    ['City Wide Trades', { jobs: [14, 2, 0], rates: ['75', '95', '120'] }],
    ['Dockside Repairs', { score: 4.5, jobs: [66, 19, 1], isMpProvider: true }],
    ['Eastern Equipment Care'],
    ['Fairmont Facility Works', { status: 'PENDING_INVITE_ACCEPTED' }],
    ['Gateway Service Partners', { score: 4, jobs: [27, 6, 3] }],
  ],
  recentlyUsed: [['Frostline Refrigeration', { score: 4.3, jobs: [120, 33, 5], daysToOnsite: 1, rates: ['90', '110', '160'], isKnown: true }]],
  inherited: [['Corner Store Repairs', { jobs: [12, 1, 7], isKnown: true }]],
} satisfies Record<string, Sample[]>;

/** Brands that can have a vendor among their favourites. */
const brandNames = ['Copper Kettle', 'Blue Door Diners', 'Harvest Table'];

type List = keyof typeof samples;

export const vendorLists = Object.keys(samples) as List[];

/** Returns the vendors of a list, for a job of this category. */
export function createVendorMatches(list: List, serviceCategory: ServiceCategory | null): Match[] {
  const firstKey = 200 + vendorLists.indexOf(list) * 20;
  return (samples[list] as Sample[]).map(([name, details = {}], index) => {
    const key = firstKey + index;
    const [done, liked, disliked] = details.jobs ?? [0, 0, 0];
    const [lowest, highest, minimum] = details.rates ?? [];
    return {
      vendor: {
        id: globalId('Vendor', key),
        name,
        profile: {
          id: globalId('VendorProfile', key),
          phone: `+1212555${String(key).padStart(4, '0')}`,
          email: `office@${name.toLowerCase().replace(/[^a-z]+/g, '-')}.example`,
          status: details.status ?? 'ACTIVE',
          favoritedBrands: (details.brands ?? []).map((brand) => ({
            id: globalId('Brand', brandNames.indexOf(brand) + 1),
            name: brand,
          })),
        },
      },
      serviceCategory,
      qualityScore: details.score ?? null,
      completedWorkOrderCount: done,
      positiveReviewCount: liked,
      negativeReviewCount: disliked,
      firstTimeFixRate: details.fixRate ?? null,
      timeToOnsite: details.daysToOnsite ?? null,
      isMpProvider: details.isMpProvider ?? false,
      isNewToFacility: !details.isKnown,
      isInherited: list === 'inherited',
      isVerified: list === 'verified',
      willBypassExpiry: false,
      dispatchEnabled: true,
      vendorSkills: (details.skills ?? []).map((description, skill) => ({
        id: globalId('VendorSkill', skill + 1),
        description,
      })),
      vendorPriceRate:
        lowest && highest && minimum
          ? {
              id: globalId('VendorPriceRate', key),
              hourlyLabourRate: lowest,
              hourlyLabourRateLowerBound: lowest,
              hourlyLabourRateUpperBound: highest,
              minServiceCallRate: minimum,
              minServiceCallHours: '1',
              updatedAt: null,
            }
          : null,
    };
  });
}
