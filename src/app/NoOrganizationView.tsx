import { Buildings } from '#/components/icons/Buildings';
import { useSession } from '#/session/SessionProvider';
import { useSwitchUser } from '#/session/useSwitchUser';
import { HomeScreenStrings } from '#/strings/HomeScreenStrings';
import { FullScreenMessage } from './FullScreenMessage';

/** For a user whom no organization has added yet, and for staff who act for one. */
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
