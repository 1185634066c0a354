import { useRef } from 'react';
import { useApi } from '#/api/ApiProvider';
import { Endpoints } from '#/api/hosts';
import type { ImageItem } from '#/components/fields/ImagesField';
import type { StoredPhoto } from '#/media/storedPhoto';
import type { Ask, Send } from '#/screen/changeRequests';
import { type ChangeOptions, useChange } from '#/screen/useChange';
import { FetchWorkOrderDetailsDataDocument } from '#/workOrders/details/fetchWorkOrderDetailsData.generated';

/** The photos of a work order, as its form holds them: those with a key are stored already. */
export const getPhotos = ({ images }: { images: readonly { id: string; url: string }[] }): ImageItem[] =>
  images.map(({ id, url }) => ({ key: id, uri: url }));

/**
 * Sends a work order with its photos: the new ones are uploaded first, and follow those that the service has
 * already. All of it is one change, as `useChange` runs it.
 */
export function useSaveWorkOrder() {
  const { client } = useApi();
  const { run, isBusy } = useChange();
  // Another attempt, perhaps on a bad connection, doesn't upload once more what has arrived.
  const uploaded = useRef(new Map<string, StoredPhoto>());

  /** One after another: a weak line that all of them share would bring none through before it breaks. */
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
