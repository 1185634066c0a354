import { useState } from 'react';
import { Typography } from '#/components/Typography';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { EditorForm } from '#/screen/EditorForm';
import { Screen } from '#/screen/Screen';
import { EditPointOfContactScreenStrings as Strings } from '#/strings/EditPointOfContactScreenStrings';
import { isValid, type PointOfContact } from '#/workOrderForm/createPointOfContact';
import { PointOfContactFields } from '#/workOrderForm/PointOfContactFields';

type Values = { pointOfContact: PointOfContact };

export type EditPointOfContactParams = {
  submittedById: string;
  facilityId: string;
  initialValues: Values;
  onSave(values: Values): void;
};

/** Lets the user edit the vendor's contact. `onSave` receives the result. */
export function EditPointOfContactScreen({ initialValues, onSave, ...place }: EditPointOfContactParams) {
  const close = useCloseScreen();
  const [pointOfContact, setContact] = useState(initialValues.pointOfContact);
  return (
    <Screen navigationType="dismiss" background="content">
      <EditorForm
        title={Strings.title}
        gap={32}
        isBusy={false}
        submitLabel={Strings.saveButtonLabel}
        canSubmit={isValid(pointOfContact)}
        onSubmit={() => close(() => onSave({ pointOfContact }))}
        cancelLabel={Strings.cancelButtonLabel}
      >
        <Typography role="body">{Strings.helperText}</Typography>
        <PointOfContactFields {...place} value={pointOfContact} onChange={setContact} />
      </EditorForm>
    </Screen>
  );
}
