import { Button, InputAccessoryView, Keyboard } from 'react-native';
import { InputAccessoryStrings } from '#/strings/InputAccessoryStrings';
import { useTheme } from '#/theme/ThemeProvider';
import { Row } from '../layout/Row';

/** The bar over the keyboard of the text input that names this id as its accessory. */
export function InputAccessory({ nativeID }: { nativeID: string }) {
  const { surface } = useTheme().palette;
  return (
    <InputAccessoryView nativeID={nativeID} backgroundColor={surface.subdued}>
      <Row justifyContent="flex-end">
        <Button title={InputAccessoryStrings.doneButtonLabel} onPress={Keyboard.dismiss} />
      </Row>
    </InputAccessoryView>
  );
}
