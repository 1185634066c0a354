import { Buildings } from '#/components/icons/Buildings';
import { useSession } from '#/session/SessionProvider';
import { useSwitchUser } from '#/session/useSwitchUser';
import { HomeScreenStrings } from '#/strings/HomeScreenStrings';
import { FullScreenMessage } from './FullScreenMessage';

/** Shown if the user doesn't belong to an organization, also to staff who act for such a user. */
export function NoOrganizationView() {
  const { clear } = useSession();
  const switchUser = useSwitchUser();
  return (
    <FullScreenMessage
      Icon={Buildings}
      title="You don't belong to an organization yet."
      description="Ask your administrator to add you."
      buttonLabel={switchUser ? HomeScreenStrings.switchUser : 'Log Out'}
      onPress={switchUser ?? clear}
    />
  );
}
