import { useState } from 'react';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { Typography } from '#/components/Typography';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { EditorForm } from '#/screen/EditorForm';
import { Screen } from '#/screen/Screen';
import { EditFacilityAccessDetailsScreenStrings as Strings } from '#/strings/EditFacilityAccessDetailsScreenStrings';

type Values = { facilityAccessDetails: string };

export type EditFacilityAccessDetailsParams = { initialValues: Values; onSave(values: Values): void };

/** Lets the user edit how the vendor gets into the facility. `onSave` receives the result. */
export function EditFacilityAccessDetailsScreen({ initialValues, onSave }: EditFacilityAccessDetailsParams) {
  const close = useCloseScreen();
  const [facilityAccessDetails, setDetails] = useState(initialValues.facilityAccessDetails);
  return (
    <Screen navigationType="dismiss" background="content">
      <EditorForm
        title={Strings.title}
        gap={32}
        isBusy={false}
        submitLabel={Strings.saveButtonLabel}
        onSubmit={() => close(() => onSave({ facilityAccessDetails }))}
        cancelLabel={Strings.cancelButtonLabel}
      >
        <Typography role="body">{Strings.helperText}</Typography>
        <TextAreaField
          label={Strings.facilityAccessDetailsLabel}
          numberOfLines={4}
          value={facilityAccessDetails}
          onChange={setDetails}
        />
      </EditorForm>
    </Screen>
  );
}
