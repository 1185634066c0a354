import type { Dispatch, SetStateAction } from 'react';
import { TextField } from '#/components/fields/TextField';
import { Column } from '#/components/layout/Column';
import { FacilityInfoScreenStrings as Strings } from '#/strings/FacilityInfoScreenStrings';
import type { PointOfContact } from './createPointOfContact';

type Props = {
  pointOfContact: PointOfContact | null;
  /** Takes changes of the latest contact: a phone may fill in name and number at once. */
  onChange: Dispatch<SetStateAction<PointOfContact>>;
  phoneError?: string;
};

/** Name and number of a contact who is no member of the organization; nothing for a member. */
export function PointOfConatactForm({ pointOfContact, onChange, phoneError }: Props) {
  if (!pointOfContact || pointOfContact.user) return null;
  return (
    <Column gap={16}>
      <TextField
        label={`${Strings.pointOfContactFullNameLabel} *`}
        value={pointOfContact.fullName}
        onChange={(fullName) => onChange((contact) => ({ ...contact, fullName }))}
        autoCapitalize="words"
        autoCorrect={false}
      />
      <TextField
        label={`${Strings.pointOfContactPhoneNumberLabel} *`}
        keyboardType="phone-pad"
        value={pointOfContact.phoneNumber ?? ''}
        onChange={(phoneNumber) => onChange((contact) => ({ ...contact, phoneNumber }))}
        error={phoneError}
      />
    </Column>
  );
}
