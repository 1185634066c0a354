import type { StyleProp, ViewStyle } from 'react-native';
import { AccountingCoinsBills } from '#/components/icons/AccountingCoinsBills';
import type { Icon } from '#/components/icons/createIcon';
import { ReceiptDollar } from '#/components/icons/ReceiptDollar';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { useCurrencyFormatter } from '#/formatting/useCurrencyFormatter';
import { EquipmentSpendStrings as Strings } from '#/strings/EquipmentSpendStrings';
import { useTheme } from '#/theme/ThemeProvider';
import { PercentageBar } from './PercentageBar';
import { getRepairSpend, type Spend } from './spend';

type Props = Spend & {
  /** Whether there is a frame with a title around the rows. */
  card?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * Compares the cost of repairs with the price of the equipment, so that the user can decide whether to replace it. Only
 * use it if the price is known.
 */
export function EquipmentSpend({ card = true, style, ...spend }: Props) {
  const { surface } = useTheme().palette;
  const repairSpend = getRepairSpend(spend);
  const cost = Number(spend.cost ?? 0);
  const frame = card && { padding: 16, borderRadius: 8, backgroundColor: surface.subdued };
  return (
    <Column gap={16} style={[frame, style]}>
      {card && <Typography role="body-bold">{Strings.title}</Typography>}
      <PercentageBar value={repairSpend} total={cost} />
      <Column gap={8}>
        <EquipmentSpendInfo Icon={ReceiptDollar} label={Strings.totalLabel} value={repairSpend} />
        <EquipmentSpendInfo Icon={AccountingCoinsBills} label={Strings.costLabel} value={spend.cost} />
      </Column>
      <Divider />
      <EquipmentSpendDescription remaining={cost - repairSpend} />
    </Column>
  );
}

type InfoProps = { Icon?: Icon; label: string; value: number | string | null | undefined };

function EquipmentSpendInfo({ Icon, label, value }: InfoProps) {
  const formatMoney = useCurrencyFormatter();
  return (
    <Row alignItems="center" gap={8}>
      {Icon && <Icon size={18} color="subdued" />}
      <Typography role="body-small" color="subdued" style={{ flex: 1 }}>
        {label}
      </Typography>
      <Typography role="label">{value ? formatMoney(value) : '—'}</Typography>
    </Row>
  );
}

const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

function EquipmentSpendDescription({ remaining }: { remaining: number }) {
  const formatMoney = useCurrencyFormatter();
  if (!(remaining > 0)) return <Typography role="body-small">{capitalize(Strings.consider)}</Typography>;
  return (
    <Typography role="body-small">
      {Strings.repairExceedLabel}
      <Typography role="body-small-bold">{formatMoney(remaining)}</Typography>
      {`, ${Strings.consider}`}
    </Typography>
  );
}
