import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/Button';
import { Add } from '#/components/icons/Add';
import { HomeScreenStrings } from '#/strings/HomeScreenStrings';

type Props = {
  /** A suspended organization can't ask for work. */
  isSuspended: boolean;
  onShowNewRequest(): void;
};

/** How much room the content below the button needs at its end. */
export const newRequestButtonSpace = 76;

/** Floats above the bottom of the home screens. */
export const NewRequestButton = ({ isSuspended, onShowNewRequest }: Props) => (
  <View style={styles.frame}>
    <Button width="small" leadingIcon={Add} disabled={isSuspended} onPress={() => onShowNewRequest()}>
      {HomeScreenStrings.newRequestButton}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  frame: { position: 'absolute', bottom: 16, alignSelf: 'center', pointerEvents: 'box-none' },
});
