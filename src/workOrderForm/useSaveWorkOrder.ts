import { useRef } from 'react';
import { useApi } from '#/api/ApiProvider';
import { Endpoints } from '#/api/hosts';
import type { ImageItem } from '#/components/fields/ImagesField';
import type { StoredPhoto } from '#/media/storedPhoto';
import type { Ask, Send } from '#/screen/changeRequests';
import { type ChangeOptions, useChange } from '#/screen/useChange';
import { FetchWorkOrderDetailsDataDocument } from '#/workOrders/details/fetchWorkOrderDetailsData.generated';

/** Converts a work order's photos for its form. Photos with a key are already stored. */
export const getPhotos = ({ images }: { images: readonly { id: string; url: string }[] }): ImageItem[] =>
  images.map(({ id, url }) => ({ key: id, uri: url }));

/**
 * Uploads the new photos of a work order, then sends the work order with all photos. For `useChange`, this is a single
 * change.
 */
export function useSaveWorkOrder() {
  const { client } = useApi();
  const { run, isBusy } = useChange();
  // Photos that were uploaded before, so that the next attempt doesn't upload them again.
  const uploaded = useRef(new Map<string, StoredPhoto>());

  /** Uploads the photos one after another. On a weak connection, parallel uploads might all fail. */
  const upload = async (uris: readonly string[]): Promise<StoredPhoto[]> => {
    const photos: StoredPhoto[] = [];
    for (const uri of uris) {
      const photo =
        uploaded.current.get(uri) ?? (await client.uploadMultipleFiles(Endpoints.image, [uri]))[0]!;
      uploaded.current.set(uri, photo);
      photos.push(photo);
    }
    return photos;
  };

  const save = (
    photos: readonly ImageItem[],
    sendWith: (send: Send, images: StoredPhoto[], ask: Ask) => Promise<unknown>,
    options?: ChangeOptions,
  ) =>
    run(
      async (send, ask) => {
        const kept = photos.filter(({ key }) => key).map(({ uri }) => ({ url: uri }));
        const added = photos.filter(({ key }) => !key).map(({ uri }) => uri);
        return sendWith(send, [...kept, ...(await upload(added))], ask);
      },
      { refetch: [FetchWorkOrderDetailsDataDocument], ...options },
    );

  return { save, isBusy };
}
