import { type ReactNode, useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { ScreenNameProvider } from '#/analytics/ScreenNameProvider';
import { APIClient, APIClientError } from '#/api/APIClient';
import { getVersionCheckHost } from '#/api/hosts';
import { TimeLimitError, withTimeLimit } from '#/api/timeLimits';
import { LoadingView } from '#/components/feedback/LoadingView';
import { crashReports } from '#/platform/crashReports';
import type { BuildType } from '#/settings';
import { isLockedOut } from './isLockedOut';
import { LockedOutView } from './LockedOutView';

type Props = {
  /** The service's name for this app. */
  app: string;
  build: BuildType;
  version: string;
  iosAppId: string;
  androidAppId: string;
  children: ReactNode;
};

const patienceMs = 10_000;

type Reply = { data?: { minimumRequiredVersion?: string } };

async function fetchMinimumVersion(host: string, path: string): Promise<string | undefined> {
  const reply = await withTimeLimit(patienceMs, () => new APIClient(host, '').get<Reply>(path));
  return reply.data?.minimumRequiredVersion;
}

async function checkVersion({ app, build, version }: Props): Promise<boolean> {
  const host = getVersionCheckHost(build);
  // In a browser, the app counts as an iOS app.
  const path = `/api/versions/${Platform.OS === 'android' ? 'android' : 'ios'}_${app}_app/`;
  try {
    const minimum = await fetchMinimumVersion(host, path);
    return minimum ? isLockedOut(version, minimum) : false;
  } catch (error) {
    if (!(error instanceof APIClientError || error instanceof TimeLimitError))
      crashReports.captureException(error);
    else if (!('status' in error) || error.status !== 404) {
      crashReports.captureMessage(`Failed to reach ${host}${path} due to error ${error.message}`);
    }
    return false;
  }
}

/** Lets the app start unless the service says that this version is too old. */
export function WithVersion(props: Props) {
  const [state, setState] = useState<'checking' | 'locked out' | 'current'>('checking');

  useEffect(() => {
    checkVersion(props).then((lockedOut) => setState(lockedOut ? 'locked out' : 'current'));
  }, []);

  if (state === 'checking') return <LoadingView />;
  if (state === 'current') return props.children;
  return (
    // The button needs this provider for analytics. The app's own one isn't mounted yet.
    <ScreenNameProvider>
      <LockedOutView iosAppId={props.iosAppId} androidAppId={props.androidAppId} />
    </ScreenNameProvider>
  );
}
