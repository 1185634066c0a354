import { useState } from 'react';
import { Button } from '#/components/Button';
import { BarcodeInput } from '#/components/fields/BarcodeInput';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import { useUtilityScreens } from '#/navigation/useUtilityScreens';
import {
  Screen,
  ScreenContent,
  ScreenFooter,
  ScreenHeader,
  ScreenScrollView,
  ScreenTitle,
} from '#/screen/Screen';
import { useChange } from '#/screen/useChange';
import { BarcodeConfirmationScreenStrings as Strings } from '#/strings/BarcodeConfirmationScreenStrings';
import { AddBarcodeMutationDocument } from './BarcodeConfirmationScreen.generated';

type Props = { barcodedEntity: { id: string }; barcode: string };

/** Attaches a code that was just scanned. */
export function BarcodeConfirmationScreen({ barcodedEntity, barcode: scanned }: Props) {
  const close = useCloseScreen();
  const { showBarcodeScanner } = useUtilityScreens();
  const { run, isBusy } = useChange();
  const [barcode, setBarcode] = useState(scanned);

  const save = async () => {
    const input = { barcode, attachToId: barcodedEntity.id };
    const isSaved = await run((send) => send(AddBarcodeMutationDocument, { input }), {
      success: Strings.barcodeAdded,
    });
    if (isSaved) close();
  };

  return (
    <Screen navigationType="dismiss" background="content">
      <ScreenScrollView>
        <ScreenTitle>{Strings.title}</ScreenTitle>
        <ScreenHeader>
          <Column paddingHorizontal={24} paddingVertical={16}>
            <Typography role="body">{Strings.subtitle}</Typography>
          </Column>
        </ScreenHeader>
        <ScreenContent>
          <BarcodeInput
            title={Strings.barcodeTitleLabel}
            trackingId="facility_barcode_input"
            barcode={barcode}
            onPress={() => showBarcodeScanner({ onScan: ({ barcode }) => setBarcode(barcode) })}
            onClearPressed={() => setBarcode('')}
          />
        </ScreenContent>
      </ScreenScrollView>
      <ScreenFooter>
        <Button loading={isBusy} showLoadingSpinner onPress={save}>
          {Strings.confirm}
        </Button>
      </ScreenFooter>
    </Screen>
  );
}
