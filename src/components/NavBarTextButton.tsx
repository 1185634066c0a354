import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { Text } from './Text';
import { TouchableOpacity } from './Touchable';

type Props = {
  /** The label, shown in capitals. */
  children: string;
  disabled?: boolean;
  onPress(): void;
  /** Without this id, presses aren't reported to analytics. */
  trackingId?: string;
};

/** A text button for the end of the navigation bar. */
export function NavBarTextButton({ children: label, disabled = false, onPress, trackingId }: Props) {
  const reportClick = useClickReport();

  const press = () => {
    if (trackingId) {
      reportClick({ trackingId, elementType: ClickElementType.BUTTON, link: null, label, option: null });
    }
    onPress();
  };

  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={{ top: 2, bottom: 2, left: 8, right: 8 }}
      onPress={press}
      style={{ height: 40, marginLeft: 8, marginRight: 24, justifyContent: 'center' }}
    >
      <Text fontSize={14} fontWeight="700" color={disabled ? 'disabled' : 'interactive'}>
        {label.toUpperCase()}
      </Text>
    </TouchableOpacity>
  );
}
