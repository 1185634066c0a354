import { useEffect, useState } from 'react';
import { useApi } from '#/api/ApiProvider';
import { ImageField } from '#/components/fields/ImageField';
import { Grid } from '#/components/layout/Grid';
import { Section } from '#/components/layout/Section';
import { Text } from '#/components/Text';
import { useNewest } from '#/hooks/useNewest';
import { useUtilityScreens } from '#/navigation/useUtilityScreens';
import { alert } from '#/platform/alert';
import { AddEquipmentStrings as Strings } from '#/strings/AddEquipmentStrings';

type Props = {
  label: string;
  /** The photo that the form shows at first. */
  initialImage: string;
  /** Receives the address of the uploaded photo, or an empty string if the user removes it. */
  setImage(url: string): void;
  setIsUploading(isUploading: boolean): void;
};

/** A field for one photo, which is uploaded as soon as the user takes or chooses it. */
export function EquipmentImages({ label, initialImage, setImage, setIsUploading }: Props) {
  const { client } = useApi();
  const { showCamera, showCameraRoll, showImage } = useUtilityScreens();
  const [picture, setPicture] = useState(initialImage);
  const [isBusy, setBusy] = useState(false);
  // If the user has replaced or removed the photo, the result of its upload is ignored.
  const beginStep = useNewest();
  useEffect(() => () => void beginStep(), []);

  const begin = (picture: string, isUploading: boolean) => {
    setPicture(picture);
    setBusy(isUploading);
    setIsUploading(isUploading);
    return beginStep();
  };

  const remove = () => {
    begin('', false);
    setImage('');
  };

  const upload = async (uri: string) => {
    const isNewest = begin(uri, true);
    const url = await client.uploadImage(uri).then(
      ({ url }) => url,
      () => undefined,
    );
    if (!isNewest()) return;
    setBusy(false);
    setIsUploading(false);
    if (url) return setImage(url);
    alert(Strings.photoUploadFailedTitle, Strings.photoUploadFailedDescription, [
      { text: Strings.cancel, style: 'cancel', onPress: remove },
      { text: Strings.retry, onPress: () => upload(uri) },
    ]);
  };

  return (
    <>
      <Text fontSize={14} fontWeight="500">
        {label}
      </Text>
      <Section marginTop={8}>
        <Grid columnTargetWidth={120} gridGap={16} aspectRatio={1}>
          <ImageField
            variant="Camera"
            image={picture}
            loading={isBusy}
            onPress={() => showCamera({ onFinish: upload })}
            onImagePressed={() => showImage({ image: picture, onRemove: remove })}
          />
          {picture ? null : (
            <ImageField
              variant="Library"
              onPress={() =>
                showCameraRoll({ isMultiple: false, onSubmit: ([uri]) => void (uri && upload(uri)) })
              }
            />
          )}
        </Grid>
      </Section>
    </>
  );
}
