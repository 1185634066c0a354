import { useState } from 'react';
import { useApi } from '#/api/ApiProvider';
import { useNewest } from '#/hooks/useNewest';

/**
 * The numbers that the service read from a photo of the model tag. A number that it didn't find is missing, null or
 * empty.
 */
export type TagReading = {
  modelNo?: string | null;
  serialNo?: string | null;
  /** Tells the user how to take a better photo. */
  helpfulSuggestion?: string | null;
};

/** Sends photos of model tags to the service, which reads the numbers. Only the result of the latest photo is used. */
export function useEquipmentOCR() {
  const { client } = useApi();
  const begin = useNewest();
  const [state, setState] = useState<{ data?: TagReading; isPending: boolean }>({ isPending: false });

  const mutate = async (url: string) => {
    const isNewest = begin();
    setState({ isPending: true });
    // After a failure, nothing is shown, because the user can also type the numbers.
    const data = await client
      .post<TagReading>('/api/equipment-tag-ocr/', { s3_url: url })
      .catch(() => undefined);
    if (isNewest()) setState({ data, isPending: false });
  };

  return { ...state, mutate };
}
