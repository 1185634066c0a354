import { useState } from 'react';
import { Button } from '#/components/Button';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { Typography } from '#/components/Typography';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { Screen } from '#/screen/Screen';
import { EditFacilityAccessDetailsScreenStrings as Strings } from '#/strings/EditFacilityAccessDetailsScreenStrings';
import { EditorForm } from './EditorForm';

type Values = { facilityAccessDetails: string };

export type EditFacilityAccessDetailsParams = { initialValues: Values; onSave(values: Values): void };

/** Edits for its caller how the vendor gets into the facility. */
export function EditFacilityAccessDetailsScreen({ initialValues, onSave }: EditFacilityAccessDetailsParams) {
  const close = useCloseScreen();
  const [facilityAccessDetails, setDetails] = useState(initialValues.facilityAccessDetails);
  return (
    <Screen navigationType="dismiss" background="content">
      <EditorForm
        title={Strings.title}
        cancelLabel={Strings.cancelButtonLabel}
        saveButton={
          <Button onPress={() => close(() => onSave({ facilityAccessDetails }))}>
            {Strings.saveButtonLabel}
          </Button>
        }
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
