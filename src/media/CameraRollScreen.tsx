import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/Button';
import { EmptyState } from '#/components/feedback/EmptyState';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { LoadingView } from '#/components/feedback/LoadingView';
import { useToast } from '#/components/feedback/ToastProvider';
import { toggleChoice } from '#/components/fields/toggleChoice';
import { AlertTriangle } from '#/components/icons/AlertTriangle';
import { Lock1 } from '#/components/icons/Lock1';
import { Column } from '#/components/layout/Column';
import { useCloseScreen } from '#/navigation/useCloseScreen';
import type { UtilityRoutes } from '#/navigation/useUtilityScreens';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenFlatList, ScreenScrollView } from '#/screen/Screen';
import { useBaseScreen } from '#/screen/ScreenProvider';
import { CameraRollScreenStrings as Strings } from '#/strings/CameraRollScreenStrings';
import { format } from '#/strings/StringTable';
import { PhotoTile } from './PhotoTile';
import { photoLibrary } from './photoLibrary';
import { usePhotos } from './usePhotos';

/** Lets the user choose photos on the device, and passes their addresses on in the order in which they were chosen. */
export function CameraRollScreen({ isMultiple, onSubmit }: UtilityRoutes['CameraRoll']) {
  const photos = usePhotos();
  const [selection, setSelection] = useState<readonly string[]>([]);
  const [submitting, setSubmitting] = useState(false);
  const { showToast } = useToast();
  const close = useCloseScreen();

  const choose = (uri: string) =>
    setSelection(isMultiple || selection.includes(uri) ? toggleChoice(selection, uri) : [uri]);

  const submit = async () => {
    setSubmitting(true);
    const uris = await photoLibrary.toFiles(selection).catch((error) => {
      console.error(error);
      showToast(Strings.imageProcessingError, { variant: 'critical' });
    });
    setSubmitting(false);
    if (uris) close(() => onSubmit(uris));
  };

  if (photos.granted === undefined) return <LoadingView />;

  if (photos.error) {
    return (
      <Frame button={<Button onPress={photos.retry}>{Strings.loadErrorRetryButtonLabel}</Button>}>
        <Message
          icon={AlertTriangle}
          title={Strings.loadErrorTitle}
          description={Strings.loadErrorDescription}
        />
      </Frame>
    );
  }

  if (!photos.granted) {
    return (
      <Frame button={<Button onPress={photos.changePermission}>{Strings.grantPermissionButtonLabel}</Button>}>
        <Message
          icon={Lock1}
          title={Strings.noPermissionTitle}
          description={Strings.noPermissionDescription}
        />
      </Frame>
    );
  }

  return (
    <Frame
      button={
        <Button disabled={selection.length === 0 || submitting} onPress={submit}>
          {isMultiple
            ? format(Strings.selectMultipleButtonLabel, selection.length)
            : Strings.selectButtonLabel}
        </Button>
      }
    >
      <ScreenFlatList
        data={photos.photos}
        numColumns={2}
        contentContainerStyle={styles.photos}
        // By default, Android would keep some 150 photos in memory.
        windowSize={5}
        keyExtractor={(uri) => uri}
        renderItem={({ item: uri, index }) => (
          <PhotoTile
            uri={uri}
            label={`Photo ${index + 1}`}
            selected={selection.includes(uri)}
            onPress={() => choose(uri)}
          />
        )}
        onEndReached={photos.readNext}
        onEndReachedThreshold={0.5}
        ListFooterComponent={
          <Column padding={24} gap={16}>
            {photos.running && <LoadingSpinner size="large" />}
            {!photos.more && photos.limited && (
              <>
                <EmptyState
                  icon={Lock1}
                  title={Strings.limitedPermissionTitle}
                  description={Strings.limitedPermissionDescription}
                />
                <Button kind="outlined" onPress={photos.changePermission}>
                  {Strings.grantPermissionButtonLabel}
                </Button>
              </>
            )}
          </Column>
        }
      />
    </Frame>
  );
}

function Frame({ button, children }: { button: ReactNode; children: ReactNode }) {
  return (
    <Screen navigationType="dismiss" background="content">
      <Title />
      {children}
      <AnchoredFrame filled={false}>{button}</AnchoredFrame>
    </Screen>
  );
}

function Message(message: ComponentProps<typeof EmptyState>) {
  return (
    <ScreenScrollView contentContainerStyle={{ flexGrow: 1, justifyContent: 'center' }}>
      <EmptyState {...message} />
    </ScreenScrollView>
  );
}

function Title() {
  const { setTitle } = useBaseScreen();
  useEffect(() => void setTitle(Strings.title), []);
  return null;
}

const styles = StyleSheet.create({
  // On a tablet, a photo would otherwise be higher than the visible part of the list.
  photos: { width: '100%', maxWidth: 480, alignSelf: 'center' },
});
