import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { Dislike } from '#/components/icons/Dislike';
import { Like } from '#/components/icons/Like';
import { Row } from '#/components/layout/Row';
import { Touchable } from '#/components/Touchable';
import { useTheme } from '#/theme/ThemeProvider';

type Props = {
  value: boolean | null;
  onChange(value: boolean): void;
  disabled?: boolean;
  trackingId?: string;
};

const options = [
  { option: false, Icon: Dislike, color: 'critical', subdued: 'criticalSubdued', label: 'No' },
  { option: true, Icon: Like, color: 'success', subdued: 'successSubdued', label: 'Yes' },
] as const;

/** Two buttons to answer a question: thumbs down and thumbs up. */
export function ReviewRadioButtons({ value, onChange, disabled = false, trackingId }: Props) {
  const { surface, border } = useTheme().palette;
  const reportClick = useClickReport();

  const choose = (option: boolean) => {
    if (option === value) return;
    reportClick({ trackingId, elementType: ClickElementType.RADIO_BUTTON, link: null, label: '', option });
    onChange(option);
  };

  return (
    <Row gap={8}>
      {options.map(({ option, Icon, color, subdued, label }) => {
        const isChosen = option === value;
        return (
          <Touchable
            key={label}
            accessibilityRole="radio"
            accessibilityLabel={label}
            aria-checked={isChosen}
            disabled={disabled}
            onPress={() => choose(option)}
            style={{
              width: 44,
              height: 44,
              borderRadius: 22,
              borderWidth: 1,
              borderColor: isChosen ? surface[color] : border.subdued,
              alignItems: 'center',
              justifyContent: 'center',
              opacity: disabled ? 0.5 : 1,
              backgroundColor: isChosen ? surface[color] : surface.default,
            }}
          >
            <Icon
              size={20}
              color={isChosen ? 'onPrimary' : color}
              fill={isChosen ? undefined : surface[subdued]}
            />
          </Touchable>
        );
      })}
    </Row>
  );
}
