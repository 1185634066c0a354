import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useAppActive } from '#/hooks/useAppActive';
import { createPhotoReader, nothingRead } from './createPhotoReader';
import { photoLibrary } from './photoLibrary';

/** Returns the photos on the device, and whether the app may see them. `granted` is undefined until that is known. */
export function usePhotos() {
  const [granted, setGranted] = useState<boolean>();
  const [reading, setReading] = useState(nothingRead);
  const [reader] = useState(() =>
    createPhotoReader({
      readPage: photoLibrary.readPage,
      onChange: setReading,
      onDenied: () => setGranted(false),
    }),
  );
  const hasRequested = useRef(false);

  const checkPermission = async () => {
    const isGranted = await photoLibrary.checkPermission();
    // Until the user has answered, the question is still on the screen, so this is no refusal yet.
    if (isGranted || hasRequested.current) setGranted(isGranted);
  };

  useEffect(() => {
    const request = async () => {
      const isGranted = await photoLibrary.requestPermission();
      hasRequested.current = true;
      setGranted(isGranted);
    };
    void request();
  }, []);

  useFocusEffect(useCallback(() => void checkPermission(), []));
  useAppActive(() => (granted ? reader.refresh() : checkPermission()));

  useEffect(() => {
    if (!granted) return;
    void reader.refresh();
    return photoLibrary.onSelectionChange(reader.refresh);
  }, [granted]);

  const isChanging = useRef(false);
  const changePermission = async () => {
    // After a double tap, Android would let the user choose twice.
    if (isChanging.current) return;
    isChanging.current = true;
    await photoLibrary.changePermission().finally(() => {
      isChanging.current = false;
    });
    await checkPermission();
  };

  return { ...reading, granted, changePermission, readNext: reader.readNext, retry: reader.retry };
}
