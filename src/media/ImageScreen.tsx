import { ActionSheetProvider, useActionSheet } from '@expo/react-native-action-sheet';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MoreHorizontal } from '#/components/icons/MoreHorizontal';
import { slopAround } from '#/components/touchArea';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import type { UtilityRoutes } from '#/navigation/useUtilityScreens';
import { recording } from '#/platform/recording';
import { getFontFamily } from '#/theme/getFontFamily';
import { CloseButton } from './CloseButton';
import { controlShadow } from './controlShadow';

type Props = UtilityRoutes['Image'];

/** Shows a picture on the whole screen. */
export function ImageScreen(props: Props) {
  return (
    <ActionSheetProvider>
      <Picture {...props} />
    </ActionSheetProvider>
  );
}

function Picture({ image, onRemove }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const { showActionSheetWithOptions } = useActionSheet();
  const close = useCloseScreen();

  const showActions = () =>
    showActionSheetWithOptions(
      {
        options: ['Remove', 'Cancel'],
        destructiveButtonIndex: 0,
        cancelButtonIndex: 1,
        textStyle: { fontFamily: getFontFamily() },
        containerStyle: { paddingBottom: bottom },
      },
      (index) => {
        if (index === 0) close(onRemove);
      },
    );

  return (
    <View {...recording.unmask} style={{ flex: 1, backgroundColor: '#000' }}>
      <Image
        source={{ uri: image }}
        accessibilityLabel="Picture"
        resizeMode="contain"
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.controls, { top: top + 16 }]}>
        <View style={controlShadow}>
          <CloseButton onPress={() => close()} />
        </View>
        {onRemove && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="More"
            hitSlop={slopAround(24)}
            onPress={showActions}
          >
            <MoreHorizontal size={24} color="onHighlight" />
          </TouchableOpacity>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  controls: {
    position: 'absolute',
    left: 16,
    right: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
