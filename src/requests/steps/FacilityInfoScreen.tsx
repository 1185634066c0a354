import type { SetStateAction } from 'react';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { Typography } from '#/components/Typography';
import { phoneErrorText, readPhoneNumber } from '#/formatting/phone';
import { useSettledValue } from '#/hooks/useSettledValue';
import { EditorForm } from '#/screen/EditorForm';
import { Screen } from '#/screen/Screen';
import { useLocale, useMe } from '#/session/MeProvider';
import { FacilityInfoScreenStrings as Strings } from '#/strings/FacilityInfoScreenStrings';
import { createPointOfContact, isValid, type PointOfContact } from '#/workOrderForm/createPointOfContact';
import { PointOfContactFields } from '#/workOrderForm/PointOfContactFields';
import { useWorkOrderFormContext } from '#/workOrderForm/WorkOrderFormContextProvider';

type Props = { onNext(): void };

/** Asks for the contact at the facility, and how to get in. */
export function FacilityInfoScreen({ onNext }: Props) {
  const { me } = useMe();
  const locale = useLocale();
  const { formValues, setFormValues, storedPhoneNumber, loading } = useWorkOrderFormContext();
  const { facility, pointOfContact, facilityAccessDetails } = formValues;
  const phone = pointOfContact?.user ? undefined : pointOfContact?.phoneNumber;
  // The stored phone number is accepted, even if the app can't parse it.
  const isPhoneWrong = phone !== storedPhoneNumber && readPhoneNumber(phone, locale) === undefined;
  // The error appears only after the user has stopped typing.
  const hasStoppedTyping = useSettledValue(phone, 1000) === phone;

  const changeContact = (change: SetStateAction<PointOfContact>) =>
    setFormValues((values) => ({
      ...values,
      pointOfContact:
        typeof change === 'function' ? change(values.pointOfContact ?? createPointOfContact({})) : change,
    }));

  return (
    <Screen navigationType="back" background="content">
      <EditorForm
        title={Strings.title}
        gap={32}
        isBusy={loading}
        submitLabel={Strings.nextButtonLabel}
        canSubmit={pointOfContact !== null && isValid(pointOfContact) && !isPhoneWrong}
        onSubmit={onNext}
      >
        {facility && me && (
          <>
            <Typography role="body" color="subdued">
              {Strings.subtitle}
            </Typography>
            <PointOfContactFields
              submittedById={me.id}
              facilityId={facility.id}
              value={pointOfContact ?? createPointOfContact({})}
              onChange={changeContact}
              phoneError={isPhoneWrong && hasStoppedTyping ? phoneErrorText : undefined}
            />
            <TextAreaField
              label={Strings.facilityAccessInfoLabel}
              numberOfLines={4}
              value={facilityAccessDetails}
              onChange={(facilityAccessDetails) =>
                setFormValues((values) => ({ ...values, facilityAccessDetails }))
              }
            />
          </>
        )}
      </EditorForm>
    </Screen>
  );
}
