import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { ColorBox, PercentageBar } from '#/equipment/spend/PercentageBar';
import { useCurrencyFormatter } from '#/formatting/useCurrencyFormatter';

type BarProps = {
  label: string;
  /** The legend shows this amount as it is. In the bar, a negative amount counts as 0. */
  spent: number | string;
  total: number;
};

/** Shows in a bar how much of a total is spent, with a legend below. */
export function SpentBar({ label, spent, total }: BarProps) {
  const formatMoney = useCurrencyFormatter();
  const amounts = { value: Math.max(Number(spent), 0), total };
  return (
    <Column gap={24}>
      <PercentageBar {...amounts} />
      <Column gap={16}>
        <Typography role="body-small-bold" color="subdued">
          {label}
        </Typography>
        <Row alignItems="center">
          <ColorBox {...amounts} />
          <Typography role="body">{formatMoney(spent)}</Typography>
        </Row>
      </Column>
    </Column>
  );
}

type TotalProps = { label: string; amount: string | null | undefined };

export function TotalAmount({ label, amount }: TotalProps) {
  const formatMoney = useCurrencyFormatter();
  return (
    <Column gap={12}>
      <Typography role="body-small-bold" color="subdued">
        {label}
      </Typography>
      <Typography role="body">{amount ? formatMoney(amount) : '—'}</Typography>
    </Column>
  );
}
