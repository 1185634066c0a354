import type { StyleProp, ViewStyle } from 'react-native';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import type { IconColor } from '#/theme/theme';
import type { Icon } from './icons/createIcon';
import { Column } from './layout/Column';
import { TouchableOpacity } from './Touchable';
import { slopAround } from './touchArea';

/** Replaces what a control reports to analytics by default. */
export type TrackingContext = {
  trackingId?: string;
  link?: string | null;
  label?: string;
  option?: string | null;
};

type Props = {
  icon: Icon;
  iconSize?: number;
  style?: StyleProp<ViewStyle>;
  color?: IconColor;
  onPress(): void;
  trackingContext?: TrackingContext;
  /** Tells screen readers what the button does. By default, this comes from the icon's name. */
  accessibilityLabel?: string;
};

const padding = 8;

/** "AlarmBell" → "Alarm Bell", "Delete1" → "Delete". */
const getWords = (iconName: string) => iconName.replace(/\d+$/, '').replace(/(?<=[a-z])(?=[A-Z])/g, ' ');

export function IconButton({
  icon: Icon,
  iconSize = 24,
  style,
  color,
  onPress,
  trackingContext,
  accessibilityLabel,
}: Props) {
  const reportClick = useClickReport();

  const press = () => {
    reportClick({
      trackingId: trackingContext?.trackingId,
      elementType: ClickElementType.BUTTON,
      link: trackingContext?.link ?? null,
      label: trackingContext?.label ?? Icon.iconName,
      option: trackingContext?.option ?? null,
    });
    onPress();
  };

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel ?? getWords(Icon.iconName)}
      hitSlop={slopAround(iconSize + 2 * padding)}
      onPress={press}
    >
      <Column style={[{ padding }, style]}>
        <Icon size={iconSize} color={color} />
      </Column>
    </TouchableOpacity>
  );
}
