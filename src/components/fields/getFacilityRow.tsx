import { type Addressed, getAddress } from '#/formatting/address';
import { Shop1 } from '../icons/Shop1';
import { Typography } from '../Typography';

/** Returns the row of a facility for lists in which the user chooses one. The address is below the name. */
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
