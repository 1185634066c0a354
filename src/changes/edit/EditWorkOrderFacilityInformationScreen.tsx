import { type SetStateAction, useState } from 'react';
import { Button } from '#/components/Button';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { phoneErrorText, readPhoneNumber } from '#/formatting/phone';
import { Screen } from '#/screen/Screen';
import { useLocale } from '#/session/MeProvider';
import { EditFacilityInformationFieldsScreenStrings as Strings } from '#/strings/EditFacilityInformationFieldsScreenStrings';
import { isReachable, type PointOfContact } from '#/workOrderForm/createPointOfContact';
import { PointOfContactFields } from '#/workOrderForm/PointOfContactFields';
import { EditorForm } from './EditorForm';
import { Facility_EditWorkOrderFacilityInformationScreen_EditFacilityInformationDocument as EditDocument } from './EditWorkOrderFacilityInformationScreen.generated';
import { useWorkOrderEditor } from './useWorkOrderEditor';

type Props = {
  workOrderId: string;
  submittedById: string;
  facilityId: string;
  initialValues: { facilityAccessDetails: string; pointOfContact: PointOfContact };
};

/** Changes whom the vendor can ask, and how the vendor gets into the facility. */
export function EditWorkOrderFacilityInformationScreen({
  workOrderId,
  submittedById,
  facilityId,
  initialValues,
}: Props) {
  const locale = useLocale();
  const { save, isBusy } = useWorkOrderEditor(EditDocument, Strings.successMessage);
  const [contact, setContact] = useState(initialValues.pointOfContact);
  const [accessDetails, setAccessDetails] = useState(initialValues.facilityAccessDetails);
  const [phoneError, setPhoneError] = useState<string>();

  const changeContact = (change: SetStateAction<PointOfContact>) => {
    setContact(change);
    setPhoneError(undefined);
  };

  /** Undefined, and an error at the field, for a phone number that is none. */
  const readContact = () => {
    const { user, fullName, phoneNumber: typed } = contact;
    if (user) return { userId: user.id };
    const isUntouched = typed === initialValues.pointOfContact.phoneNumber;
    const phoneNumber = isUntouched ? (typed ?? '') : readPhoneNumber(typed, locale);
    if (phoneNumber !== undefined) return { fullName, phoneNumber };
    setPhoneError(phoneErrorText);
  };

  const submit = () => {
    const pointOfContact = readContact();
    if (pointOfContact) void save({ workOrderId, facilityAccessInfo: accessDetails, pointOfContact });
  };

  return (
    <Screen navigationType="dismiss" background="content">
      <EditorForm
        isBusy={isBusy}
        title={Strings.title}
        cancelLabel={Strings.cancelButtonLabel}
        saveButton={
          <Button disabled={!isReachable(contact)} loading={isBusy} showLoadingSpinner onPress={submit}>
            {Strings.saveButtonLabel}
          </Button>
        }
      >
        <PointOfContactFields
          submittedById={submittedById}
          facilityId={facilityId}
          value={contact}
          onChange={changeContact}
          phoneError={phoneError}
        />
        <TextAreaField
          label={Strings.facilityAccessDetailsLabel}
          helperText={Strings.facilityAccessDetailsHelperText}
          numberOfLines={4}
          value={accessDetails}
          onChange={setAccessDetails}
        />
      </EditorForm>
    </Screen>
  );
}
