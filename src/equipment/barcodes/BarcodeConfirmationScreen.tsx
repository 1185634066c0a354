import { useState } from 'react';
import { BarcodeInput } from '#/components/fields/BarcodeInput';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { getNodesFromConnection } from '#/graphql/connections';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { useUtilityScreens } from '#/navigation/useUtilityScreens';
import { EditorForm } from '#/screen/EditorForm';
import { Screen, ScreenHeader } from '#/screen/Screen';
import { useChange } from '#/screen/useChange';
import { BarcodeConfirmationScreenStrings as Strings } from '#/strings/BarcodeConfirmationScreenStrings';
import {
  AddBarcodeMutationDocument,
  Facility_BarcodeConfirmationScreen_FindBarcodeDocument as FindBarcode,
} from './BarcodeConfirmationScreen.generated';
import { Facility_BarcodeScreen_GetBarcodesDocument } from './BarcodeListScreen.generated';

type Props = { barcodedEntity: { id: string }; barcode: string };

/** Attaches the scanned QR code to a facility. */
export function BarcodeConfirmationScreen({ barcodedEntity, barcode: scanned }: Props) {
  const close = useCloseScreen();
  const { showBarcodeScanner } = useUtilityScreens();
  const { run, isBusy } = useChange();
  const [barcode, setBarcode] = useState(scanned);

  const save = async () => {
    const attachToId = barcodedEntity.id;
    const isSaved = await run(
      (send) =>
        send(
          AddBarcodeMutationDocument,
          { input: { barcode, attachToId } },
          {
            async isAlreadySaved(ask) {
              const { barcodes } = await ask(FindBarcode, { code: barcode });
              const [found] = getNodesFromConnection(barcodes) ?? [];
              return found?.attachedTo?.id === attachToId;
            },
          },
        ),
      { refetch: [Facility_BarcodeScreen_GetBarcodesDocument], success: Strings.barcodeAdded },
    );
    if (isSaved) close();
  };

  return (
    <Screen navigationType="dismiss" background="content">
      <EditorForm
        title={Strings.title}
        banner={
          <ScreenHeader>
            <Column paddingHorizontal={24} paddingVertical={16}>
              <Typography role="body">{Strings.subtitle}</Typography>
            </Column>
          </ScreenHeader>
        }
        isBusy={isBusy}
        submitLabel={Strings.confirm}
        onSubmit={save}
        filled={false}
      >
        <BarcodeInput
          title={Strings.barcodeTitleLabel}
          trackingId="facility_barcode_input"
          barcode={barcode}
          onPress={() => showBarcodeScanner({ onScan: ({ barcode }) => setBarcode(barcode) })}
          onClearPressed={() => setBarcode('')}
        />
      </EditorForm>
    </Screen>
  );
}
