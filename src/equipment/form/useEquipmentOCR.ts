import { useState } from 'react';
import { useApi } from '#/api/ApiProvider';
import { useNewest } from '#/hooks/useNewest';

/** What the service read off the photo of a model tag; what it didn't find is missing, null or empty. */
export type TagReading = {
  modelNo?: string | null;
  serialNo?: string | null;
  /** How to take a better photo. */
  helpfulSuggestion?: string | null;
};

/** Has the service read photos of model tags. Only the newest photo counts. */
export function useEquipmentOCR() {
  const { client } = useApi();
  const begin = useNewest();
  const [state, setState] = useState<{ data?: TagReading; isPending: boolean }>({ isPending: false });

  const mutate = async (url: string) => {
    const isNewest = begin();
    setState({ isPending: true });
    // The numbers can be typed as well: a failure only takes the card away.
    const data = await client
      .post<TagReading>('/api/equipment-tag-ocr/', { s3_url: url })
      .catch(() => undefined);
    if (isNewest()) setState({ data, isPending: false });
  };

  return { ...state, mutate };
}
