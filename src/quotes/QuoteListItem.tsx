import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Pressable } from '#/components/Pressable';
import { Typography } from '#/components/Typography';
import { DateHelper } from '#/formatting/DateHelper';
import { useCurrencyFormatter } from '#/formatting/useCurrencyFormatter';
import { ClientInvoicesStrings } from '#/strings/ClientInvoicesStrings';
import { QuoteListStrings as Strings } from '#/strings/QuoteListStrings';
import { format } from '#/strings/StringTable';
import { useTheme } from '#/theme/ThemeProvider';
import type { QuoteFragmentFragment } from '#/workOrders/details/quoteSetFragments.generated';
import { Dot } from './Dot';
import { deriveQuoteStatus, type QuoteOption } from './quoteState';

const statuses = {
  APPROVED: { label: Strings.approved, color: 'success' },
  REJECTED: { label: Strings.rejected, color: 'critical' },
  REMOVED: { label: Strings.removed, color: 'subdued' },
  SELECTED: { label: Strings.selected, color: 'highlight' },
  NOT_SELECTED: { label: Strings.notSelected, color: 'highlight' },
  EXPIRED: { label: Strings.expired, color: 'subdued' },
} as const;

type Props = {
  quoteSetOption: QuoteOption;
  /** All options of the quote set. */
  options: readonly QuoteOption[];
  onSelect(quote: QuoteFragmentFragment): void;
};

/** A quote with its price and status. */
export function QuoteListItem({ quoteSetOption, options, onSelect }: Props) {
  const { palette } = useTheme();
  const formatCurrency = useCurrencyFormatter();
  const { quote } = quoteSetOption;
  const state = deriveQuoteStatus(quoteSetOption, options);
  const status = state && statuses[state];
  return (
    <Pressable
      onPress={() => onSelect(quote)}
      trackingLabel="quote"
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 16,
        paddingVertical: 16,
        paddingHorizontal: 24,
      }}
    >
      <Column flex={1} gap={4}>
        <Typography role="body-bold">{quote.vendor.name}</Typography>
        <Typography role="body" color="subdued">
          {formatCurrency(quote.price)}
        </Typography>
        <Typography role="body-small" color="subdued">
          {quote.validUntil ? format(Strings.expiryLabel, DateHelper.inboxItemDate(quote.validUntil)) : ' '}
        </Typography>
        {status && (
          <Row alignItems="center" gap={8}>
            <Dot color={palette.icon[status.color]} />
            <Typography role="body-small" color="subdued">
              {status.label}
            </Typography>
          </Row>
        )}
      </Column>
      <Row
        borderWidth={1}
        borderRadius={16}
        paddingVertical={6}
        paddingHorizontal={16}
        borderColor={palette.border.interactive}
      >
        <Typography role="body-small-bold" color="interactive">
          {ClientInvoicesStrings.viewInvoice}
        </Typography>
      </Row>
    </Pressable>
  );
}
