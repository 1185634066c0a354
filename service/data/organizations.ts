import { globalId } from '../globalId';

export type Organization = {
  id: string;
  name: string;
  clientStatus: 'ACTIVE' | 'SUSPENDED';
  trackingId: number;
  billingInformation: { id: string; currency: string };
  facilities: Facility[];
};

export type Facility = {
  id: string;
  name: string;
  timezone: string;
  clientOrganization: Organization;
};

type Sample = Pick<Organization, 'name' | 'clientStatus'> & {
  currency: string;
  facilities: [name: string, timezone: string][];
};

const samples: Record<'kitchens' | 'pantry' | 'bakeries', Sample> = {
  kitchens: {
    name: 'Copper Kettle Kitchens',
    clientStatus: 'ACTIVE',
    currency: 'USD',
    facilities: [
      ['Copper Kettle Harbor Street', 'America/New_York'],
      ['Copper Kettle Union Square', 'America/New_York'],
      ['Copper Kettle Lakeside', 'America/Chicago'],
      ['Copper Kettle Mission & 5th', 'America/Los_Angeles'],
    ],
  },
  pantry: {
    name: 'Old Mill Pantry',
    clientStatus: 'SUSPENDED',
    currency: 'USD',
    facilities: [['Old Mill Pantry Denver', 'America/Denver']],
  },
  bakeries: {
    name: 'Rye & Barley Bakeries',
    clientStatus: 'ACTIVE',
    currency: 'GBP',
    facilities: [
      ['Rye & Barley Camden', 'Europe/London'],
      ['Rye & Barley Leith', 'Europe/London'],
    ],
  },
};

/** The organizations that buy repairs, with their facilities. */
export function createOrganizations() {
  let facilityKey = 100;

  const create = (sample: Sample, key: number): Organization => {
    const organization: Organization = {
      id: globalId('ClientOrganization', key),
      name: sample.name,
      clientStatus: sample.clientStatus,
      trackingId: 7000 + key,
      billingInformation: { id: globalId('BillingInformation', key), currency: sample.currency },
      facilities: [],
    };
    organization.facilities = sample.facilities.map(([name, timezone]) => ({
      id: globalId('Facility', ++facilityKey),
      name,
      timezone,
      clientOrganization: organization,
    }));
    return organization;
  };

  return {
    kitchens: create(samples.kitchens, 1),
    pantry: create(samples.pantry, 2),
    bakeries: create(samples.bakeries, 3),
  };
}
