import { useState } from 'react';
import { Button } from '#/components/Button';
import { Typography } from '#/components/Typography';
import { LogoutButton } from '#/profile/LogoutButton';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { BaseScreen } from '#/screen/BaseScreen';
import { BaseScreenContent } from '#/screen/BaseScreenContent';
import { BaseScreenScrollView } from '#/screen/BaseScreenScrollView';
import { BaseScreenTitle } from '#/screen/BaseScreenTitle';
import { ImpersonationStrings } from '#/strings/ImpersonationStrings';
import { type Client, ClientField } from './ClientField';
import { type Facility, FacilityField } from './FacilityField';

type Props = { onShowSelectUser(choice: { client: Client; facilityId?: string }): void };

/** Screen on which staff choose the organization of the user for whom they want to act. */
export function ImpersonationSearchScreen({ onShowSelectUser }: Props) {
  const [client, setClient] = useState<Client>();
  const [facility, setFacility] = useState<Facility>();

  const chooseClient = (client: Client) => {
    setClient(client);
    setFacility(undefined);
  };

  return (
    <BaseScreen navigationType="undismissable" background="content">
      <BaseScreenScrollView contentContainerStyle={{ paddingTop: 16 }}>
        <BaseScreenTitle>{ImpersonationStrings.searchTitle}</BaseScreenTitle>
        <BaseScreenContent gap={16} disableBottomSafeAreaInset>
          <Typography role="body">{ImpersonationStrings.searchDescription}</Typography>
          <ClientField label={ImpersonationStrings.clientLabel} value={client} onChange={chooseClient} />
          {client && (
            <FacilityField
              label={ImpersonationStrings.facilityLabel}
              clientId={client.id}
              value={facility}
              onChange={setFacility}
            />
          )}
        </BaseScreenContent>
      </BaseScreenScrollView>
      <AnchoredFrame>
        <Button
          disabled={!client}
          onPress={() => client && onShowSelectUser({ client, facilityId: facility?.id })}
        >
          {ImpersonationStrings.searchButtonLabel}
        </Button>
        <LogoutButton />
      </AnchoredFrame>
    </BaseScreen>
  );
}
