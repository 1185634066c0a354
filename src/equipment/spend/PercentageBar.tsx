import { View } from 'react-native';
import { Typography } from '#/components/Typography';
import { useTheme } from '#/theme/ThemeProvider';
import { getSpentPercentage } from './spend';

type Amounts = { value: number; total: number };

const useSpentColor = ({ value, total }: Amounts): string => {
  const { surface } = useTheme().palette;
  return getSpentPercentage(value, total) > 100 ? surface.critical : surface.success;
};

/** Shows how much of a total is spent. If that is more than the total, the bar is red. */
export function PercentageBar({ value, total }: Amounts) {
  const { surface, border } = useTheme().palette;
  const color = useSpentColor({ value, total });
  if (total <= 0) return null;

  const percentage = getSpentPercentage(value, total);
  const isInFill = percentage > 50;
  const label = (
    <Typography role="body-bold" color={isInFill ? 'onSuccess' : 'default'} numberOfLines={1}>
      {`${percentage}%`}
    </Typography>
  );
  const segment = { justifyContent: 'center', paddingLeft: 8, borderWidth: 1 } as const;
  return (
    <View style={{ flexDirection: 'row', minHeight: 29, borderRadius: 4, overflow: 'hidden' }}>
      {percentage > 0 && (
        <View
          style={[
            segment,
            { width: `${Math.min(percentage, 100)}%`, borderColor: color, backgroundColor: color },
            // The filled part may be too narrow for padding.
            !isInFill && { paddingLeft: 0 },
          ]}
        >
          {isInFill && label}
        </View>
      )}
      {percentage < 100 && (
        <View
          style={[
            segment,
            {
              flex: 1,
              borderTopRightRadius: 4,
              borderBottomRightRadius: 4,
              borderColor: border.subdued,
              backgroundColor: surface.subdued,
            },
            percentage === 0 && { borderRadius: 4 },
          ]}
        >
          {!isInFill && label}
        </View>
      )}
    </View>
  );
}

/** A small square in the colour of the bar, to mark the amount that the bar shows. */
export function ColorBox(amounts: Amounts) {
  const backgroundColor = useSpentColor(amounts);
  if (amounts.total <= 0) return null;
  return <View style={{ width: 16, height: 16, marginRight: 12, borderRadius: 2, backgroundColor }} />;
}
