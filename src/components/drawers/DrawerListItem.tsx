import type { ReactNode } from 'react';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { useTheme } from '#/theme/ThemeProvider';
import type { IconColor } from '#/theme/theme';
import { getSelectedProps } from '../getSelectedProps';
import { CheckCircle1 } from '../icons/CheckCircle1';
import { ChevronRight } from '../icons/ChevronRight';
import type { Icon } from '../icons/createIcon';
import { Column } from '../layout/Column';
import { Row } from '../layout/Row';
import { TextOrView } from '../layout/TextOrView';
import { TouchableOpacity } from '../Touchable';

type Props = {
  label: ReactNode;
  description?: ReactNode;
  Icon?: Icon;
  iconColor?: IconColor;
  isSelected?: boolean;
  /** Pressing the row opens a list of further rows. */
  hasChildren?: boolean;
  /** Hides the check mark or arrow at the end of the row. */
  noIcon?: boolean;
  /** The row belongs to a list that another row has opened. */
  subnavItem?: boolean;
  disabled?: boolean;
  onPress?(): void;
  trackingId?: string;
};

export function DrawerListItem({
  label,
  description,
  Icon,
  iconColor = 'default',
  isSelected,
  hasChildren = false,
  noIcon = false,
  subnavItem = false,
  disabled = false,
  onPress,
  trackingId,
}: Props) {
  const { palette } = useTheme();
  const reportClick = useClickReport();

  const press = () => {
    onPress?.();
    const isText = typeof label === 'string' || typeof label === 'number';
    reportClick({
      trackingId,
      elementType: ClickElementType.LIST_ITEM,
      link: null,
      label: isText ? String(label) : '',
      option: null,
    });
  };

  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...getSelectedProps(hasChildren && !isSelected ? undefined : isSelected)}
      disabled={disabled}
      onPress={press}
      style={[
        { backgroundColor: isSelected ? palette.surface.selected : palette.surface.default },
        subnavItem && { borderLeftWidth: 4, borderLeftColor: palette.border.highlight },
      ]}
    >
      <Row padding={16} gap={16}>
        {Icon && <Icon size={24} color={disabled ? 'disabled' : iconColor} />}
        <Column flex={1} justifyContent="center" gap={4}>
          <TextOrView role="body" color={disabled ? 'disabled' : 'default'}>
            {label}
          </TextOrView>
          <TextOrView role="label-small">{description}</TextOrView>
        </Column>
        {!noIcon && (isSelected || hasChildren) && (
          <Column justifyContent="center">
            {isSelected ? <CheckCircle1 size={24} color="interactive" /> : <ChevronRight size={24} />}
          </Column>
        )}
      </Row>
    </TouchableOpacity>
  );
}
