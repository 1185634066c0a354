import { type ComponentProps, useState } from 'react';
import { SuggestedVendorScreen } from '#/dispatch/vendors/SuggestedVendorScreen';
import type { VendorSelection } from '#/dispatch/vendors/vendorSelection';
import { SuggestedVendorScreenStrings } from '#/strings/SuggestedVendorScreenStrings';

export type SuggestedVendorOnEditParams = Omit<
  ComponentProps<typeof SuggestedVendorScreen>,
  'value' | 'submitLabel'
>;

/** Suggests another vendor for an existing work order. `onChange` is called with each choice. */
export function SuggestedVendorOnEditScreen({ onChange, ...offer }: SuggestedVendorOnEditParams) {
  const [value, setValue] = useState<Pick<VendorSelection, 'vendorMatch' | 'listType'>>(
    offer.initialSelection,
  );
  return (
    <SuggestedVendorScreen
      {...offer}
      value={value}
      onChange={(vendorMatch, listType) => {
        setValue({ vendorMatch, listType });
        onChange(vendorMatch, listType);
      }}
      submitLabel={SuggestedVendorScreenStrings.confirmButton}
    />
  );
}
