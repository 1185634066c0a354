import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { useTheme } from '#/theme/ThemeProvider';
import { Checkbox } from '../icons/Checkbox';
import { CheckboxOutline } from '../icons/CheckboxOutline';
import { Column } from '../layout/Column';
import { Touchable } from '../Touchable';
import { Typography } from '../Typography';

type Props = {
  value: boolean;
  onChange(value: boolean): void;
  label?: string;
  description?: string;
  trackingId?: string;
  disabled?: boolean;
};

export function CheckboxPanel({
  value,
  onChange,
  label = '',
  description,
  trackingId,
  disabled = false,
}: Props) {
  const { surface, border } = useTheme().palette;
  const reportClick = useClickReport();
  const textColor = disabled ? 'disabled' : 'subdued';

  const press = () => {
    reportClick({
      trackingId,
      elementType: ClickElementType.CHECKBOX,
      link: null,
      label,
      option: String(value),
    });
    onChange(!value);
  };

  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={value}
      disabled={disabled}
      onPress={press}
      style={({ pressed }) => ({
        flexDirection: 'row',
        gap: 16,
        padding: 16,
        borderWidth: 1,
        borderRadius: 8,
        borderColor: value ? border.interactive : border.subdued,
        backgroundColor: value ? surface.selected : undefined,
        opacity: pressed ? 0.2 : 1,
      })}
    >
      {value ? (
        <Checkbox size={24} color={disabled ? 'interactiveDisabled' : 'interactive'} />
      ) : (
        <CheckboxOutline size={24} color={textColor} />
      )}
      <Column flex={1} gap={4}>
        <Typography role="body" color={textColor}>
          {label}
        </Typography>
        {description ? (
          <Typography role="body-small" color={textColor}>
            {description}
          </Typography>
        ) : null}
      </Column>
    </Touchable>
  );
}
