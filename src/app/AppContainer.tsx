import { useEffect, useState } from 'react';
import { Platform, Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { useFeatureFlags } from '#/analytics/FeatureFlagsProvider';
import { FacilityAPIClient } from '#/api/FacilityAPIClient';
import { getHostForEnvironment } from '#/api/hosts';
import { getFullName } from '#/session/getFullName';
import { MeProvider, useMe } from '#/session/MeProvider';
import { OrganizationProvider, useOrganization } from '#/session/OrganizationProvider';
import { useSession } from '#/session/SessionProvider';

export function AppContainer() {
  const { session, loadedFromStorage } = useSession();
  const { refetch } = useFeatureFlags();

  useEffect(refetch, [session]);

  if (!loadedFromStorage) return null;
  return (
    <MeProvider>
      <OrganizationProvider>
        <View style={styles.page}>{session ? <SignedIn /> : <SignIn />}</View>
      </OrganizationProvider>
    </MeProvider>
  );
}

function SignIn() {
  const { setSession, analyticsSessionId } = useSession();
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const [failed, setFailed] = useState(false);

  const logIn = async () => {
    const environment = 'production';
    const client = new FacilityAPIClient(getHostForEnvironment(environment), '');
    const device = Platform.OS === 'ios' ? 'iOS' : 'android';
    try {
      const reply = await client.login(username, password, device, analyticsSessionId);
      setSession({
        token: reply.token,
        environment,
        canImpersonate: reply.canImpersonate,
        impersonatedId: '',
      });
    } catch {
      setFailed(true);
    }
  };

  return (
    <>
      <TextInput
        accessibilityLabel="User name"
        placeholder="User name"
        autoCapitalize="none"
        value={username}
        onChangeText={setUsername}
        style={styles.input}
      />
      <TextInput
        accessibilityLabel="Password"
        placeholder="Password"
        secureTextEntry
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={logIn}
        style={styles.input}
      />
      {failed && <Text>Your username/email or password is not correct.</Text>}
      <Pressable role="button" onPress={logIn} style={styles.button}>
        <Text>Log In</Text>
      </Pressable>
    </>
  );
}

function SignedIn() {
  const { clear } = useSession();
  const { me, loading } = useMe();
  const { client } = useOrganization();

  return (
    <>
      <Text>{loading ? '…' : getFullName(me)}</Text>
      <Text>{client?.name}</Text>
      <Pressable role="button" onPress={clear} style={styles.button}>
        <Text>Log Out</Text>
      </Pressable>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: 16, padding: 24 },
  input: { borderWidth: 1, borderRadius: 8, padding: 16, fontSize: 16 },
  button: { alignItems: 'center', padding: 16 },
});
