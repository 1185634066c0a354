import { Button, InputAccessoryView, Keyboard } from 'react-native';
import { InputAccessoryStrings } from '#/strings/InputAccessoryStrings';
import { useTheme } from '#/theme/ThemeProvider';
import { Row } from '../layout/Row';

/** A bar with "Done" above the keyboard. It belongs to the input whose `inputAccessoryViewID` is this id. */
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
