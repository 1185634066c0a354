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

/** Holds the values of an equipment form. Pass `form` to its `EquipmentDetailsView`. */
export function useEquipmentForm(equipment?: Equipment) {
  const locale = useLocale();
  const [details, setDetails] = useState(() => createDetails(equipment));
  const [uploads, setUploads] = useState<Uploads>({ mainImage: false, modelTagImage: false });
  const isUploading = uploads.mainImage || uploads.modelTagImage;

  return {
    form: {
      details,
      // An upload may end while the user types, so each change is applied to the latest values.
      onChange: (changed: Partial<EquipmentDetails>) =>
        setDetails((details) => changeDetails(details, changed)),
      onUploading: (changed: Partial<Uploads>) => setUploads((uploads) => ({ ...uploads, ...changed })),
    },
    /** The values to save. Undefined while the equipment can't be saved. */
    variables: isUploading ? undefined : getVariables(details, locale, equipment),
  };
}
