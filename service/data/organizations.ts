import { globalId } from '../globalId';
import { getFileUrl, getSampleKey } from '../storage';

export type Organization = {
  id: string;
  name: string;
  clientStatus: 'ACTIVE' | 'SUSPENDED';
  trackingId: number;
  billingInformation: { id: string; currency: string };
  invoiceApprovalStrategy: 'AUTO' | 'SINGLE';
  facilities: Facility[];
};

export type Facility = {
  id: string;
  code: string;
  name: string;
  timezone: string;
  address: string;
  addressLine2: string | null;
  postalCode: string;
  zipCode: string;
  city: { id: string; name: string };
  cityName: string;
  province: { id: string; name: string };
  /** Null if the facility has no place on the map. */
  lat: number | null;
  lng: number | null;
  photo: { url: string } | null;
  accessInfo: string | null;
  clientOrganization: Organization;
};

type FacilitySample = Omit<
  Facility,
  'id' | 'addressLine2' | 'zipCode' | 'city' | 'province' | 'photo' | 'accessInfo' | 'clientOrganization'
> & { province: string } & Partial<Pick<Facility, 'addressLine2' | 'photo' | 'accessInfo'>>;

type Sample = Pick<Organization, 'name' | 'clientStatus' | 'invoiceApprovalStrategy'> & {
  currency: string;
  facilities: FacilitySample[];
};

const kitchens: Sample = {
  name: 'Copper Kettle Kitchens',
  clientStatus: 'ACTIVE',
  currency: 'USD',
  invoiceApprovalStrategy: 'SINGLE',
  facilities: [
    {
      code: 'HBR',
      name: 'Copper Kettle Harbor Street',
      timezone: 'America/New_York',
      address: '18 Harbor Street',
      cityName: 'New York',
      province: 'New York',
      postalCode: '10004',
      lat: 40.7033,
      lng: -74.017,
      photo: { url: getFileUrl(getSampleKey('storefront.jpg')) },
      accessInfo: 'Ring at the kitchen door on the alley side. No deliveries or repairs from 12 to 2.',
    },
    {
      code: 'UNQ',
      name: 'Copper Kettle Union Square',
      timezone: 'America/New_York',
      address: '210 Park Avenue South',
      cityName: 'New York',
      province: 'New York',
      postalCode: '10003',
      lat: 40.7367,
      lng: -73.9888,
      addressLine2: 'Ground floor',
      accessInfo: 'Sign in with building security.',
    },
    {
      code: 'LKS',
      name: 'Copper Kettle Lakeside',
      timezone: 'America/Chicago',
      address: '900 North Lake Drive',
      cityName: 'Chicago',
      province: 'Illinois',
      postalCode: '60611',
      lat: 41.8998,
      lng: -87.6216,
    },
    {
      code: 'MSN',
      name: 'Copper Kettle Mission & 5th',
      timezone: 'America/Los_Angeles',
      address: '845 Mission Street',
      cityName: 'San Francisco',
      province: 'California',
      postalCode: '94103',
      lat: 37.7836,
      lng: -122.4064,
      accessInfo: 'The roof key hangs in the manager’s office.',
    },
    {
      code: 'RVW',
      name: 'Copper Kettle Riverwalk',
      timezone: 'America/Chicago',
      address: '55 West Wacker Drive',
      cityName: 'Chicago',
      province: 'Illinois',
      postalCode: '60601',
      lat: 41.8868,
      lng: -87.6296,
      addressLine2: 'Unit 4',
    },
    {
      code: 'OLD',
      name: 'Copper Kettle Old City',
      timezone: 'America/New_York',
      address: '31 North 3rd Street',
      cityName: 'Philadelphia',
      province: 'Pennsylvania',
      postalCode: '19106',
      lat: null,
      lng: null,
    },
  ],
};

const pantry: Sample = {
  name: 'Old Mill Pantry',
  clientStatus: 'SUSPENDED',
  currency: 'USD',
  invoiceApprovalStrategy: 'SINGLE',
  facilities: [
    {
      code: 'DEN',
      name: 'Old Mill Pantry Denver',
      timezone: 'America/Denver',
      address: '1400 Wynkoop Street',
      cityName: 'Denver',
      province: 'Colorado',
      postalCode: '80202',
      lat: 39.7518,
      lng: -104.9994,
    },
  ],
};

const bakeries: Sample = {
  name: 'Rye & Barley Bakeries',
  clientStatus: 'ACTIVE',
  currency: 'GBP',
  invoiceApprovalStrategy: 'AUTO',
  facilities: [
    {
      code: 'CAM',
      name: 'Rye & Barley Camden',
      timezone: 'Europe/London',
      address: '72 Parkway',
      cityName: 'London',
      province: 'Greater London',
      postalCode: 'NW1 7AH',
      lat: 51.5384,
      lng: -0.1449,
    },
    {
      code: 'LTH',
      name: 'Rye & Barley Leith',
      timezone: 'Europe/London',
      address: '9 The Shore',
      cityName: 'Edinburgh',
      province: 'Midlothian',
      postalCode: 'EH6 6QU',
      lat: 55.976,
      lng: -3.1703,
    },
  ],
};

/** The organizations that buy repairs, with their facilities. */
export function createOrganizations() {
  let facilityKey = 100;

  const createFacility = (sample: FacilitySample, clientOrganization: Organization): Facility => {
    const key = ++facilityKey;
    return {
      id: globalId('Facility', key),
      addressLine2: null,
      accessInfo: null,
      photo: null,
      ...sample,
      zipCode: sample.postalCode,
      city: { id: globalId('City', key), name: sample.cityName },
      province: { id: globalId('Province', key), name: sample.province },
      clientOrganization,
    };
  };

  const create = ({ currency, facilities, ...sample }: Sample, key: number): Organization => {
    const organization: Organization = {
      id: globalId('ClientOrganization', key),
      ...sample,
      trackingId: 7000 + key,
      billingInformation: { id: globalId('BillingInformation', key), currency },
      facilities: [],
    };
    organization.facilities = facilities.map((facility) => createFacility(facility, organization));
    return organization;
  };

  return { kitchens: create(kitchens, 1), pantry: create(pantry, 2), bakeries: create(bakeries, 3) };
}
