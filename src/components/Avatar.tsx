import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTheme } from '#/theme/ThemeProvider';
import { Text } from './Text';

export type AvatarUser = {
  firstName?: string | null;
  lastName?: string | null;
  profile?: { avatarBackgroundColor?: string | null; avatarTextColor?: string | null } | null;
};

type Props = { user?: AvatarUser | null; size: number; style?: StyleProp<ViewStyle> };

const getInitial = (name: string | null | undefined): string => [...(name ?? '')][0] ?? '';

/** A user's initials in a circle of the user's colours. */
export function Avatar({ user, size, style }: Props) {
  const { palette } = useTheme();
  return (
    <View
      style={[
        {
          width: size,
          height: size,
          borderRadius: size / 2,
          backgroundColor: user?.profile?.avatarBackgroundColor || palette.surface.subdued,
          alignItems: 'center',
          justifyContent: 'center',
        },
        style,
      ]}
    >
      <Text
        fontWeight="700"
        fontSize={(size * 11) / 24}
        // The circle doesn't grow with the phone's text size.
        maxFontSizeMultiplier={1}
        style={{ color: user?.profile?.avatarTextColor || palette.text.default }}
      >
        {user ? getInitial(user.firstName) + getInitial(user.lastName) : '?'}
      </Text>
    </View>
  );
}
