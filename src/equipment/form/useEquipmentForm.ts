import { useState } from 'react';
import { useLocale } from '#/session/MeProvider';
import type { Equipment } from '../useCurrentEquipment';
import {
  changeDetails,
  createDetails,
  type EquipmentDetails,
  getVariables,
  type Uploads,
} from './equipmentDetails';

/** What a form of equipment holds; `form` goes to its `EquipmentDetailsView`. */
export function useEquipmentForm(equipment?: Equipment) {
  const locale = useLocale();
  const [details, setDetails] = useState(() => createDetails(equipment));
  const [uploads, setUploads] = useState<Uploads>({ mainImage: false, modelTagImage: false });
  const isUploading = uploads.mainImage || uploads.modelTagImage;

  return {
    form: {
      details,
      // An upload may end while the user types: each change joins what there is by then.
      onChange: (changed: Partial<EquipmentDetails>) =>
        setDetails((details) => changeDetails(details, changed)),
      onUploading: (changed: Partial<Uploads>) => setUploads((uploads) => ({ ...uploads, ...changed })),
    },
    /** What to save; nothing while that isn't possible. */
    variables: isUploading ? undefined : getVariables(details, locale, equipment),
  };
}
