import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { AnalyticsEventName, ClickElementType } from '#/analytics/events';
import { useTrack } from '#/analytics/useTrack';
import { ItemBoundary } from '#/components/feedback/ItemBoundary';
import { VerifiedVendorIcon } from '#/components/icons/VerifiedVendorIcon';
import { AccordionHeader } from '#/components/layout/AccordionHeader';
import { Circle } from '#/components/layout/Circle';
import { Text } from '#/components/Text';
import type { VendorMatchesInput } from '#/graphql/schema.generated';
import { MatchCard } from './MatchCard';
import {
  noVendor,
  translateListType,
  type VendorMatch,
  VendorMatchListType,
  type VendorSelection,
} from './vendorSelection';

type Props = {
  data: readonly VendorMatch[];
  /** The number of all vendors in the list, if `data` contains only some of them. */
  totalVendorCount?: number;
  title: string;
  description?: string;
  onChange(selection: VendorSelection): void;
  footer?: ReactNode;
  emptyState: ReactNode;
  dispatchContext: VendorMatchesInput;
  listType: VendorMatchListType;
  showFixRate?: boolean;
  values: VendorSelection;
  initialExpanded?: boolean;
};

/** A list from which the user can choose a vendor. */
export function VendorOptionSection({
  data,
  totalVendorCount,
  title,
  description,
  onChange,
  footer,
  emptyState,
  dispatchContext,
  listType,
  showFixRate,
  values,
  initialExpanded,
}: Props) {
  const track = useTrack();
  const chosenId = values.listType === listType ? values.vendorMatch?.vendor.id : undefined;
  const chosenIndex = data.findIndex(({ vendor }) => vendor.id === chosenId);
  const chosenMatch = data[chosenIndex];

  const getPlace = (listIndex: number) => ({ selectedFrom: translateListType(listType), listIndex });

  // If the vendor was chosen earlier, its position in this list isn't known yet, and its record may be outdated.
  useEffect(() => {
    if (chosenMatch) onChange({ ...values, vendorMatch: chosenMatch, cyovData: getPlace(chosenIndex) });
  }, [chosenMatch, chosenIndex]);

  const choose = (listIndex: number) => {
    const vendorMatch = data[listIndex]!;
    const { vendor } = vendorMatch;
    track(AnalyticsEventName.ELEMENT_CLICKED, {
      trackingId: 'vendor_selected',
      elementType: ClickElementType.RADIO_BUTTON,
      link: null,
      label: listType,
      option: vendor.name,
      vendorId: vendor.id,
    });
    onChange({ ...noVendor, vendorMatch, listType, cyovData: getPlace(listIndex) });
  };

  return (
    <AccordionHeader
      title={title}
      description={description}
      initialExpanded={initialExpanded}
      footer={footer}
      beforeTitle={
        <View style={{ marginRight: 8 }}>
          <Circle size={24} color="subdued">
            <Text
              fontSize={11}
              fontWeight="700"
              color={data.length ? 'subdued' : 'disabled'}
              maxFontSizeMultiplier={1.2}
            >
              {totalVendorCount ?? data.length}
            </Text>
          </Circle>
        </View>
      }
      afterTitle={
        listType === VendorMatchListType.Verified && (
          <View style={{ marginLeft: 4 }}>
            <VerifiedVendorIcon size={25} />
          </View>
        )
      }
    >
      {data.map((match, index) => (
        <View key={match.vendor.id} style={{ paddingVertical: 16, paddingHorizontal: 8 }}>
          <ItemBoundary item={match} isPadded={false}>
            {() => (
              <MatchCard
                match={match}
                selected={index === chosenIndex}
                onSelect={() => choose(index)}
                dispatchContext={dispatchContext}
                listType={listType}
                showFixRate={showFixRate}
              />
            )}
          </ItemBoundary>
        </View>
      ))}
      {data.length === 0 && <View style={{ alignItems: 'center', padding: 8 }}>{emptyState}</View>}
    </AccordionHeader>
  );
}
