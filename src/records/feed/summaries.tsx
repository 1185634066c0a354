import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ChevronRight } from '#/components/icons/ChevronRight';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Text } from '#/components/Text';
import { TouchableOpacity } from '#/components/Touchable';
import { Currency } from '#/formatting/Currency';
import { ActivityFeedEntryStrings } from '#/strings/ActivityFeedEntryStrings';
import { format } from '#/strings/StringTable';
import { useShadows } from '#/theme/shadows';
import type { QuoteFragmentFragment } from '#/workOrders/details/quoteSetFragments.generated';
import { ActivityFeedInvoiceSVG, ActivityFeedQuoteImage } from './DocumentPictures';

type SummaryProps = {
  picture: ReactNode;
  title: string;
  amount: number | string | null;
  /** Leave this out if there is nothing to open. */
  onPress?(): void;
};

/** A quote or an invoice in the feed. Presses on it aren't reported to analytics. */
function DocumentSummary({ picture, title, amount, onPress }: SummaryProps) {
  const { makeShadow } = useShadows();
  return (
    <TouchableOpacity accessibilityRole="button" disabled={!onPress} onPress={onPress} style={{ flex: 1 }}>
      <Row gap={8}>
        <View style={makeShadow(2)}>{picture}</View>
        <Column flex={1} justifyContent="center">
          <Text>{title}</Text>
          {amount !== null && (
            <Text>
              <Currency value={amount} />
            </Text>
          )}
        </Column>
        {onPress && (
          <Column justifyContent="center">
            <ChevronRight size={24} color="subdued" />
          </Column>
        )}
      </Row>
    </TouchableOpacity>
  );
}

type InvoiceSummaryProps = {
  invoice: { code: string; total: number | string | null };
  onPress?(): void;
};

export const InvoiceSummary = ({ invoice: { code, total }, onPress }: InvoiceSummaryProps) => (
  <DocumentSummary
    picture={<ActivityFeedInvoiceSVG />}
    title={`${ActivityFeedEntryStrings.invoice} # ${code}`}
    amount={total}
    onPress={onPress}
  />
);

type QuoteSummaryProps = {
  /** Undefined if the vendor has withdrawn the quote. */
  quote: QuoteFragmentFragment | undefined;
  onPress(quote: QuoteFragmentFragment): void;
};

export function QuoteSummary({ quote, onPress }: QuoteSummaryProps) {
  if (!quote) return <Text>{ActivityFeedEntryStrings.quoteNoLongerAvailable}</Text>;
  return (
    <DocumentSummary
      picture={<ActivityFeedQuoteImage />}
      title={format(ActivityFeedEntryStrings.quoteSummaryVendor, quote.vendor.name)}
      amount={quote.price}
      onPress={() => onPress(quote)}
    />
  );
}
