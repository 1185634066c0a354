import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { colorFamilies, type FamilyRoles } from '#/theme/colorFamilies';
import { useTheme } from '#/theme/ThemeProvider';
import type { IconColor } from '#/theme/theme';
import { Avatar, type AvatarUser } from './Avatar';
import { getSelectedProps } from './getSelectedProps';
import { getTextOfNode } from './getTextOfNode';
import { CheckCircle1 } from './icons/CheckCircle1';
import { ChevronRight } from './icons/ChevronRight';
import type { Icon } from './icons/createIcon';
import { Column } from './layout/Column';
import { TextOrView } from './layout/TextOrView';
import { TouchableOpacity } from './Touchable';
import { Typography } from './Typography';

type IconStyle = 'icon' | 'icon-contained' | 'icon-circle';

type Props = {
  style?: 'not-padded' | 'padded' | 'padded-extra';
  role?: 'display' | 'navigation' | 'selection';
  iconStyle?: IconStyle;
  iconColor?: IconColor;
  /** An icon, a short text, or a user, who is shown as an avatar. */
  icon?: Icon | string | AvatarUser | null;
  isSelected?: boolean;
  children?: ReactNode;
  /** Without this id, presses aren't reported to analytics. */
  trackingId?: string;
  onPress?(): void;
  disabled?: boolean;
};

const horizontalPaddings = { 'not-padded': 0, padded: 16, 'padded-extra': 24 };

const boxColors: Partial<Record<IconColor, Pick<FamilyRoles, 'surface'>>> = {
  ...colorFamilies,
  default: { surface: 'subdued' },
};

/** A row of a list: an icon, the content, and an arrow or a check mark at the end. */
export function ListItem({
  style = 'not-padded',
  role = 'display',
  iconStyle = 'icon',
  iconColor = 'default',
  icon,
  isSelected = false,
  children,
  trackingId,
  onPress,
  disabled = false,
}: Props) {
  const { palette } = useTheme();
  const reportClick = useClickReport();
  const selected = role === 'selection' && isSelected;

  const row = {
    flexDirection: 'row',
    gap: iconStyle === 'icon-circle' ? 24 : 16,
    paddingHorizontal: horizontalPaddings[style],
    paddingVertical: style !== 'not-padded' ? 16 : iconStyle === 'icon-circle' ? 8 : 0,
    backgroundColor: selected ? palette.surface.selected : undefined,
  } as const;

  const content = (
    <>
      {icon ? <LeadingIcon icon={icon} iconStyle={iconStyle} iconColor={iconColor} /> : null}
      <Column flex={1} justifyContent="center">
        <TextOrView role="body">{children}</TextOrView>
      </Column>
      {!disabled && (role === 'navigation' || selected) ? (
        <Column justifyContent="center">
          {selected ? <CheckCircle1 size={24} color="interactive" /> : <ChevronRight size={24} />}
        </Column>
      ) : null}
    </>
  );

  if (!onPress || disabled) return <View style={row}>{content}</View>;

  const press = () => {
    if (trackingId) {
      reportClick({
        trackingId,
        elementType: ClickElementType.LIST_ITEM,
        link: null,
        label: getTextOfNode(children),
        option: null,
      });
    }
    onPress();
  };
  return (
    <TouchableOpacity
      style={row}
      onPress={press}
      accessibilityRole="button"
      {...getSelectedProps(role === 'selection' ? isSelected : undefined)}
      // A row without padding is too low for a finger.
      hitSlop={style === 'not-padded' ? { top: 10, bottom: 10 } : undefined}
    >
      {content}
    </TouchableOpacity>
  );
}

type LeadingIconProps = { icon: Icon | string | AvatarUser; iconStyle: IconStyle; iconColor: IconColor };

function LeadingIcon({ icon: Icon, iconStyle, iconColor }: LeadingIconProps) {
  const { palette } = useTheme();
  if (typeof Icon === 'object') return <Avatar user={Icon} size={24} />;

  const contained = iconStyle !== 'icon';
  const picture =
    typeof Icon === 'string' ? (
      <Typography role="label-enclosed-bold">{Icon}</Typography>
    ) : (
      <Icon size={24} color={contained && iconColor === 'default' ? 'subdued' : iconColor} />
    );
  if (!contained) return picture;

  const box = boxColors[iconColor];
  return (
    <View
      style={{
        width: 48,
        height: 48,
        borderRadius: iconStyle === 'icon-circle' ? 24 : 4,
        backgroundColor: box && palette.surface[box.surface],
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      {picture}
    </View>
  );
}
