import { Text } from '#/components/Text';
import { TouchableOpacity } from '#/components/Touchable';
import { useSession } from '#/session/SessionProvider';
import { ProfileScreenStrings } from '#/strings/ProfileScreenStrings';

/** Signs the user out, without a confirmation. */
export function LogoutButton() {
  const { clear } = useSession();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={clear}
      style={{ alignSelf: 'center', marginVertical: 8, padding: 16 }}
    >
      <Text fontSize={16} fontWeight="600" color="critical">
        {ProfileScreenStrings.logout}
      </Text>
    </TouchableOpacity>
  );
}
