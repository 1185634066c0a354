import type { ReactNode } from 'react';
import { useScreenNameTracking } from '#/analytics/ScreenNameProvider';
import { useTrack } from '#/analytics/useTrack';
import { Button } from '#/components/Button';
import { ButtonGroup } from '#/components/layout/ButtonGroup';
import { Column } from '#/components/layout/Column';
import { Text } from '#/components/Text';
import { Typography } from '#/components/Typography';
import { TavoEvent } from '#/graphql/TavoEvent';
import { useHandlePermission } from '#/media/PermissionProvider';
import { alert } from '#/platform/alert';
import { crashReports } from '#/platform/crashReports';
import { eventBus } from '#/platform/eventBus';
import type { PermissionKind } from '#/platform/permissions';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { useSession } from '#/session/SessionProvider';
import { ProfileScreenStrings } from '#/strings/ProfileScreenStrings';

const permissionTests: { label: string; kind: PermissionKind }[] = [
  { label: 'Test Camera Notif. Primer', kind: 'Camera' },
  { label: 'Test Photo Library Notif. Primer', kind: 'PhotoLibrary' },
  { label: 'Test Notification Notif. Primer', kind: 'Notifications' },
];

/** Lets the service's own staff test analytics, crash reports and permissions on a real device. */
export function DebugScreen() {
  const { session } = useSession();
  const { debugOption, setDebugOption } = useScreenNameTracking();
  const track = useTrack();
  const handlePermission = useHandlePermission();
  if (!session) return null;

  const testPermission = (kind: PermissionKind) =>
    handlePermission(
      kind,
      () => alert(`${kind} permission approved`),
      () => alert(`${kind} permission blocked`),
    );

  return (
    <Screen navigationType="back">
      <ScreenScrollView>
        <ScreenTitle>{ProfileScreenStrings.debug}</ScreenTitle>
        <ScreenContent gap={24}>
          <Text fontSize={16}>{`Environment: ${session.environment.toUpperCase()}`}</Text>

          <Tests title="Analytics Test">
            <Button onPress={() => track('Ignore. Test event.')}>Trigger Segment analytics event</Button>
            <Button onPress={() => setDebugOption(!debugOption)}>Toggle Screen Name Banner</Button>
          </Tests>

          <Tests title="Sentry Test">
            <Button onPress={() => crashReports.captureException(new Error('Test exception. Ignore'))}>
              Test Sentry exception
            </Button>
            <Button onPress={() => crashReports.captureMessage('Test message. Ignore')}>
              Test Sentry message
            </Button>
          </Tests>

          <Tests title="Permission Test">
            {permissionTests.map(({ label, kind }) => (
              <Button key={kind} onPress={() => testPermission(kind)}>
                {label}
              </Button>
            ))}
          </Tests>

          <Button onPress={() => eventBus.emit(TavoEvent.AUTHORIZATION_FAILED)}>
            Trigger Authorization Error Event
          </Button>
        </ScreenContent>
      </ScreenScrollView>
    </Screen>
  );
}

const Tests = ({ title, children }: { title: string; children: ReactNode }) => (
  <Column gap={8}>
    <Typography role="heading3" accessibilityRole="header">
      {title}
    </Typography>
    <ButtonGroup>{children}</ButtonGroup>
  </Column>
);
