import type { ReactElement } from 'react';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import type { TrackingContext } from './IconButton';
import type { Icon, IconProps } from './icons/createIcon';
import { Text } from './Text';
import { Touchable } from './Touchable';
import { slopAround } from './touchArea';

type Props = {
  label: string;
  /** Rendered unchanged. So the caller sets its size, and its colour for both states. */
  icon: ReactElement<IconProps>;
  /** A colour such as "#B3272E", not the name of a role. */
  color: string;
  selected: boolean;
  onSelect(): void;
  trackingContext?: TrackingContext;
};

export function IconRadioButton({ label, icon, color, selected, onSelect, trackingContext }: Props) {
  const reportClick = useClickReport();

  const press = () => {
    reportClick({
      trackingId: trackingContext?.trackingId,
      elementType: ClickElementType.RADIO_BUTTON,
      link: trackingContext?.link ?? null,
      label: trackingContext?.label ?? (icon.type as Icon).iconName,
      option: trackingContext?.option ?? null,
    });
    onSelect();
  };

  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={selected}
      hitSlop={slopAround(40)}
      onPress={press}
      style={({ pressed }) => ({
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        padding: 12,
        borderWidth: 1,
        borderRadius: 4,
        borderColor: color,
        backgroundColor: selected ? color : undefined,
        opacity: pressed ? 0.2 : 1,
      })}
    >
      {icon}
      <Text color="onPrimary" style={[{ paddingLeft: 8 }, !selected && { color }]}>
        {label}
      </Text>
    </Touchable>
  );
}
