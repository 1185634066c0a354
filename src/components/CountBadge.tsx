import { Circle } from './layout/Circle';
import { Text } from './Text';

const looks = {
  critical: { surface: 'critical', text: 'onCritical' },
  criticalSubdued: { surface: 'criticalSubdued', text: 'critical' },
  subdued: { surface: 'subdued', text: 'subdued' },
} as const;

type Props = {
  /** Missing until the count is known. */
  count: number | undefined;
  color?: keyof typeof looks;
};

/** A number in a circle. Only two digits fit, so 99 is the highest. */
export function CountBadge({ count, color = 'critical' }: Props) {
  const { surface, text } = looks[color];
  return (
    <Circle size={24} color={surface}>
      {count !== undefined && (
        <Text fontSize={11} fontWeight="700" textAlign="center" color={text} maxFontSizeMultiplier={1.2}>
          {Math.min(count, 99)}
        </Text>
      )}
    </Circle>
  );
}
