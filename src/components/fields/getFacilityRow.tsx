import { type Addressed, getAddress } from '#/formatting/address';
import { Shop1 } from '../icons/Shop1';
import { Typography } from '../Typography';

/** How lists to choose from show a facility: by its name, with the address below. */
export const getFacilityRow = (facility: Addressed & { name: string }) => ({
  label: facility.name,
  Icon: Shop1,
  description: (
    <>
      <Typography role="body-small" color="subdued">
        {getAddress(facility, 'street_address')}
      </Typography>
      <Typography role="body-small" color="subdued">
        {getAddress(facility, 'city_province_postal_code')}
      </Typography>
    </>
  ),
});
