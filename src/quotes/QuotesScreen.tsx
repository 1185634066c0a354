import { Button } from '#/components/Button';
import { ButtonGroup } from '#/components/layout/ButtonGroup';
import { Divider } from '#/components/layout/Divider';
import { Spacer } from '#/components/layout/Spacer';
import { useBottomPadding } from '#/components/layout/useBottomPadding';
import { EquipmentSpend } from '#/equipment/spend/EquipmentSpend';
import { getNodesFromConnection } from '#/graphql/connections';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenFlatList, ScreenTitle } from '#/screen/Screen';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { QuoteDetailsScreenStrings } from '#/strings/QuoteDetailsScreenStrings';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import type { QuoteFragmentFragment } from '#/workOrders/details/quoteSetFragments.generated';
import { QuoteListItem } from './QuoteListItem';
import { useFacility_QuotesScreen_GetQuotesByWorkOrderQuery } from './QuotesScreen.generated';
import { getActiveQuoteSet } from './quoteSets';
import { UnsatisfiedWithQuoteButton } from './UnsatisfiedWithQuoteButton';
import type { UnsatisfiedWithQuoteOption } from './UnsatisfiedWithQuoteDrawer';

type Props = {
  workOrderId: string;
  onShowQuote(params: { quote: QuoteFragmentFragment }): void;
  onInquire(): void;
  onSelectUnsatisfiedOption(option: UnsatisfiedWithQuoteOption, quoteSetId: string): void;
};

/** The quotes for a work order. If none of them suits, the user can reject them or ask for changes. */
export function QuotesScreen({ workOrderId, onShowQuote, onInquire, onSelectUnsatisfiedOption }: Props) {
  const bottomPadding = useBottomPadding();
  const result = useFacility_QuotesScreen_GetQuotesByWorkOrderQuery({ variables: { workOrderId } });
  return (
    <Screen navigationType="back" background="content" queryResultsToRefresh={[result]}>
      <WhenLoaded result={result} value={result.data?.workOrder && result.data.quoteSets && result.data}>
        {({ quoteSets, workOrder }) => {
          const equipment = workOrder?.equipment;
          const quoteSet = getActiveQuoteSet(getNodesFromConnection(quoteSets) ?? []);
          const options = quoteSet?.options ?? [];
          return (
            <>
              <ScreenFlatList
                headers={[
                  <ScreenTitle key="title">{WorkOrderScreenStrings.quoteList}</ScreenTitle>,
                  <Spacer key="space" size={16} />,
                  Number(equipment?.cost) > 0 && (
                    <EquipmentSpend
                      key="equipment"
                      {...equipment}
                      style={{ marginHorizontal: 24, marginBottom: 8 }}
                    />
                  ),
                ]}
                data={options}
                keyExtractor={({ id }) => id}
                ItemSeparatorComponent={Divider}
                // If there are buttons below the list, they already leave space for the system's navigation bar.
                contentContainerStyle={{ paddingBottom: quoteSet?.permissions.reject ? 0 : bottomPadding }}
                renderItem={({ item }) => (
                  <QuoteListItem
                    quoteSetOption={item}
                    options={options}
                    onSelect={(quote) => onShowQuote({ quote })}
                  />
                )}
              />
              {quoteSet?.permissions.reject && (
                <AnchoredFrame>
                  <ButtonGroup>
                    <UnsatisfiedWithQuoteButton
                      kind="outlined"
                      workOrderId={workOrderId}
                      onSelect={(option) => onSelectUnsatisfiedOption(option, quoteSet.id)}
                    />
                    <Button kind="text" onPress={onInquire}>
                      {QuoteDetailsScreenStrings.inquireAboutQuote}
                    </Button>
                  </ButtonGroup>
                </AnchoredFrame>
              )}
            </>
          );
        }}
      </WhenLoaded>
    </Screen>
  );
}
