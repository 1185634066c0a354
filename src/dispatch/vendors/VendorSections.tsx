import { useState } from 'react';
import { getCategory } from '#/categories/serviceCategories';
import { Column } from '#/components/layout/Column';
import { Typography } from '#/components/Typography';
import type { VendorMatchesInput } from '#/graphql/schema.generated';
import { DispatchScreenStrings } from '#/strings/DispatchScreenStrings';
import { format } from '#/strings/StringTable';
import { ShowMoreButton } from './ShowMoreButton';
import { VendorOptionSection } from './VendorOptionSection';
import {
  addListSizes,
  areFixRatesGood,
  sortFavorites,
  type VendorLists,
  VendorMatchListType,
  type VendorSelection,
} from './vendorSelection';

const step = 3;

type Props = {
  lists: VendorLists;
  dispatchContext: VendorMatchesInput;
  values: VendorSelection;
  onChange(selection: VendorSelection): void;
  onShowMore?(): void;
};

/** Shows all lists of vendors that suit a job. */
export function VendorSections({ lists, dispatchContext, values, onChange, onShowMore }: Props) {
  const [shownCount, setShownCount] = useState(step);
  const { suspectedCallbackVendors, favouriteVendors, verifiedVendors, marketplaceVendors } = lists;
  // If there are no vendors, the lists start open, because their texts say why.
  const isEmpty = !favouriteVendors.length && !verifiedVendors.length && !marketplaceVendors.length;

  const shared = {
    dispatchContext,
    values,
    onChange: (selection: VendorSelection) => onChange(addListSizes(selection, lists)),
  };
  const showMore = () => {
    onShowMore?.();
    setShownCount(shownCount + step);
  };

  return (
    <Column gap={16}>
      {dispatchContext.isSuspectedCallback && suspectedCallbackVendors.length > 0 && (
        <VendorOptionSection
          {...shared}
          listType={VendorMatchListType.Callback}
          title={DispatchScreenStrings.callbackVendorTitle}
          description={DispatchScreenStrings.callbackDescription}
          data={suspectedCallbackVendors}
          emptyState={null}
          showFixRate={false}
        />
      )}
      <VendorOptionSection
        {...shared}
        listType={VendorMatchListType.Favorite}
        title={DispatchScreenStrings.favoriteVendorsTitle}
        data={sortFavorites(favouriteVendors)}
        initialExpanded={favouriteVendors.length > 0 || isEmpty}
        showFixRate={false}
        emptyState={
          <Typography role="body-small-bold" textAlign="center">
            {format(
              DispatchScreenStrings.favoriteVendorEmptyText,
              getCategory(dispatchContext.serviceCategory)?.name ?? '',
            )}
          </Typography>
        }
      />
      {verifiedVendors.length > 0 && (
        <VendorOptionSection
          {...shared}
          listType={VendorMatchListType.Verified}
          title={DispatchScreenStrings.verifiedVendorsTitle}
          description={DispatchScreenStrings.verifiedVendorDescription}
          data={verifiedVendors}
          initialExpanded
          showFixRate={areFixRatesGood(verifiedVendors)}
          emptyState={null}
        />
      )}
      <VendorOptionSection
        {...shared}
        listType={VendorMatchListType.All}
        title={DispatchScreenStrings.allVendorsTitle}
        description={DispatchScreenStrings.vendorDirectoryDescription}
        data={marketplaceVendors.slice(0, shownCount)}
        totalVendorCount={marketplaceVendors.length}
        initialExpanded={isEmpty}
        showFixRate={false}
        footer={
          shownCount < marketplaceVendors.length && (
            <ShowMoreButton label={DispatchScreenStrings.showMoreVendorsButtonLabel} onPress={showMore} />
          )
        }
        emptyState={
          <Typography role="body-small-bold">{DispatchScreenStrings.vendorDirectoryEmptyText}</Typography>
        }
      />
    </Column>
  );
}
