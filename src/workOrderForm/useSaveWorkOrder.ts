import { useRef } from 'react';
import { useApi } from '#/api/ApiProvider';
import { Endpoints } from '#/api/hosts';
import type { ImageItem } from '#/components/fields/ImagesField';
import { type ChangeOptions, type Send, useChange } from '#/screen/useChange';
import { FetchWorkOrderDetailsDataDocument } from '#/workOrders/details/fetchWorkOrderDetailsData.generated';

/** A photo as the mutations take it. */
type StoredPhoto = { url: string };

/**
 * Sends a work order with its photos: the new ones are uploaded first, and follow those that the service has
 * already. All of it is one change, as `useChange` runs it.
 */
export function useSaveWorkOrder() {
  const { client } = useApi();
  const { run, isBusy } = useChange();
  // Another attempt, perhaps on a bad connection, doesn't upload them once more.
  const uploaded = useRef(new Map<string, StoredPhoto>());

  const save = (
    photos: readonly ImageItem[],
    sendWith: (send: Send, images: StoredPhoto[]) => Promise<unknown>,
    options?: ChangeOptions,
  ) =>
    run(
      async (send) => {
        const kept = photos.filter(({ key }) => key).map(({ uri }) => ({ url: uri }));
        const added = photos.filter(({ key }) => !key).map(({ uri }) => uri);
        const missing = added.filter((uri) => !uploaded.current.has(uri));
        const results = await client.uploadMultipleFiles(Endpoints.image, missing);
        for (const [index, uri] of missing.entries()) uploaded.current.set(uri, results[index]!);
        return sendWith(send, [...kept, ...added.map((uri) => uploaded.current.get(uri)!)]);
      },
      { refetch: [FetchWorkOrderDetailsDataDocument], ...options },
    );

  return { save, isBusy };
}
