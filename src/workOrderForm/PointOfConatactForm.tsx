import type { Dispatch, SetStateAction } from 'react';
import { TextField } from '#/components/fields/TextField';
import { Column } from '#/components/layout/Column';
import { FacilityInfoScreenStrings as Strings } from '#/strings/FacilityInfoScreenStrings';
import type { PointOfContact } from './createPointOfContact';

type Props = {
  pointOfContact: PointOfContact | null;
  /** Must accept a function, because a phone may fill in name and number at the same moment. */
  onChange: Dispatch<SetStateAction<PointOfContact>>;
  phoneError?: string;
};

/** Fields for the name and number of a contact outside of the organization. Renders nothing for a member. */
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
