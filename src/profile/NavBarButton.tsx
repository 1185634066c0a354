import { TouchableOpacity } from 'react-native';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { Text } from '#/components/Text';

type Props = { title: string; disabled: boolean; onPress(): void; trackingId: string };

/** A text button for the end of the navigation bar. */
export function NavBarButton({ title, disabled, onPress, trackingId }: Props) {
  const reportClick = useClickReport();

  const press = () => {
    reportClick({
      trackingId,
      elementType: ClickElementType.BUTTON,
      link: null,
      label: title,
      option: null,
    });
    onPress();
  };

  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={{ top: 2, bottom: 2, left: 8, right: 8 }}
      onPress={press}
      style={{ height: 40, marginRight: 24, justifyContent: 'center' }}
    >
      <Text fontSize={14} fontWeight="600" color={disabled ? 'disabled' : 'interactive'}>
        {title}
      </Text>
    </TouchableOpacity>
  );
}
