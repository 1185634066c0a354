export type Addressed = {
  address?: string | null;
  addressLine2?: string | null;
  cityName?: string | null;
  province?: { name: string } | null;
  postalCode?: string | null;
};

type AddressKind =
  'city_province_postal_code' | 'street_address' | 'street_address_city' | 'street_address_postal_code';

/** Returns one line of a facility's address, or an empty text if the address is incomplete. */
export function getAddress(facility: Addressed, kind: AddressKind): string {
  const { address, addressLine2, cityName, province, postalCode } = facility;
  if (!address || !cityName || !province || !postalCode) return '';

  const street = addressLine2 ? `${address}, ${addressLine2}` : address;
  switch (kind) {
    case 'city_province_postal_code':
      return `${cityName}, ${province.name}, ${postalCode}`;
    case 'street_address':
      return street;
    case 'street_address_city':
      return addressLine2 ? `${street} ${cityName}` : `${street}, ${cityName}`;
    case 'street_address_postal_code':
      return `${street} ${postalCode}`;
  }
}
