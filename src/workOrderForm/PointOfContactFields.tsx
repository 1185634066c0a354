import type { Dispatch, SetStateAction } from 'react';
import { Column } from '#/components/layout/Column';
import type { PointOfContact } from './createPointOfContact';
import { PointOfConatactForm } from './PointOfConatactForm';
import { PointOfContactField } from './PointOfContactField';

type Props = {
  submittedById: string;
  facilityId: string;
  value: PointOfContact;
  onChange: Dispatch<SetStateAction<PointOfContact>>;
  phoneError?: string;
};

/** Fields for the vendor's contact, who is a member or a person with a name and a phone number. */
export const PointOfContactFields = ({ value, onChange, phoneError, ...place }: Props) => (
  <Column gap={16}>
    <PointOfContactField {...place} value={value} onChange={onChange} />
    <PointOfConatactForm pointOfContact={value} onChange={onChange} phoneError={phoneError} />
  </Column>
);
