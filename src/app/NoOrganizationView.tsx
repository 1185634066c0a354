import { Buildings } from '#/components/icons/Buildings';
import { useSession } from '#/session/SessionProvider';
import { FullScreenMessage } from './FullScreenMessage';

/** For a user whom no organization has added yet. */
export function NoOrganizationView() {
  const { clear } = useSession();
  return (
    <FullScreenMessage
      Icon={Buildings}
      title="You don't belong to an organization yet."
      description="Ask your administrator to add you."
      buttonLabel="Log Out"
      onPress={clear}
    />
  );
}
