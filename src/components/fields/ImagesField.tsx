import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useValueRef } from '#/hooks/useValueRef';
import { useUtilityScreens } from '#/navigation/useUtilityScreens';
import { IconOnPhoto } from '../IconOnPhoto';
import { Delete2 } from '../icons/Delete2';
import { Grid } from '../layout/Grid';
import { Photo } from '../Photo';
import { PressableOpacity } from '../PressableOpacity';
import { slopAround } from '../touchArea';
import { Field } from './Field';
import { ImageField } from './ImageField';

/** A photo. It has a key if the service already stores it. */
export type ImageItem = { uri: string; key?: string };

type Props = {
  label?: string;
  helperText?: string;
  style?: StyleProp<ViewStyle>;
  value: ImageItem[];
  onChange(images: ImageItem[]): void;
};

const cells = { columnTargetWidth: 120, gridGap: 16, aspectRatio: 1 };

/** A field that shows the chosen photos, and tiles for adding more. */
export function ImagesField({ label, helperText, style, value, onChange }: Props) {
  const { showCamera, showCameraRoll } = useUtilityScreens();
  // The photos can change while the camera or the library is open.
  const latest = useValueRef({ value, onChange });
  const add = (uris: string[]) =>
    latest.current.onChange([...latest.current.value, ...uris.map((uri) => ({ uri }))]);

  return (
    <Field label={label} helperText={helperText} style={style}>
      {value.length > 0 && (
        <Grid {...cells} style={{ marginBottom: 16 }}>
          {value.map((image, index) => (
            <View key={image.key ?? image.uri} style={{ flex: 1 }}>
              <Photo
                url={image.uri}
                accessible
                accessibilityLabel={`Photo ${index + 1}`}
                style={{ flex: 1, borderRadius: 8 }}
              />
              <PressableOpacity
                accessibilityLabel={`Remove photo ${index + 1}`}
                hitSlop={slopAround(30)}
                onPress={() => onChange(value.filter((other) => other !== image))}
                style={{ position: 'absolute', top: 2, right: 2 }}
              >
                <IconOnPhoto Icon={Delete2} size={18} />
              </PressableOpacity>
            </View>
          ))}
        </Grid>
      )}
      <Grid {...cells}>
        <ImageField variant="Camera" onPress={() => showCamera({ onFinish: (uri) => add([uri]) })} />
        <ImageField variant="Library" onPress={() => showCameraRoll({ isMultiple: true, onSubmit: add })} />
      </Grid>
    </Field>
  );
}
