import { View } from 'react-native';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { openLink } from '#/platform/openLink';
import { useTheme } from '#/theme/ThemeProvider';
import { formatPhoneLink } from './links';
import { TouchableOpacity } from './Touchable';
import { Typography, type TypographyRole } from './Typography';

type Props = {
  /** Called if there is nothing to open, or if the device can't open it. */
  onPress?(): void;
  role?: TypographyRole;
  children?: string;
  /** The link's name for screen readers. By default, its text. */
  accessibilityLabel?: string;
  trackingId?: string;
  link?: string;
  /** Used instead of `link`, if both are given. */
  phoneNumber?: string;
};

/** A text that opens a link or calls a phone number. */
export function LinkText({
  onPress,
  role = 'body-small-bold',
  children = '',
  accessibilityLabel,
  trackingId,
  link,
  phoneNumber,
}: Props) {
  const { text } = useTheme().palette;
  const reportClick = useClickReport();

  const press = async () => {
    const target = (phoneNumber ? formatPhoneLink(phoneNumber) : link) || null;
    reportClick({
      trackingId,
      elementType: ClickElementType.LINK,
      option: null,
      label: children,
      link: target,
    });
    if (!target || !(await openLink(target))) onPress?.();
  };

  return (
    <TouchableOpacity
      accessibilityRole="link"
      accessibilityLabel={accessibilityLabel}
      onPress={press}
      hitSlop={12}
      style={{ alignSelf: 'flex-start', flexShrink: 1, maxWidth: '100%' }}
    >
      <Typography role={role} color="interactive">
        {children}
      </Typography>
      <View style={{ height: 1, marginTop: -1, backgroundColor: text.interactive }} />
    </TouchableOpacity>
  );
}
