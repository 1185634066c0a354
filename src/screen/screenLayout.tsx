import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { ErrorBoundary } from '#/components/feedback/ErrorBoundary';
import { ExceptionView } from '#/components/feedback/ExceptionView';
import { useMe } from '#/session/MeProvider';
import { Reachable } from './Reachable';
import { Screen } from './Screen';

function BrokenScreen({ onRetry }: { onRetry(): void }) {
  const navigation = useNavigation();
  const { me, refetch } = useMe();

  const retry = async () => {
    // All screens can use the user's data, but none of them refetches it.
    if (me) await refetch().catch(() => {});
    onRetry();
  };
  return (
    <Screen navigationType={navigation.canGoBack() ? 'back' : undefined} isTracked={false}>
      <ExceptionView onRetryPressed={retry} />
    </Screen>
  );
}

/** The `screenLayout` of every navigator. If a screen can't be rendered, the user can try again or go back. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <Reachable>
    <ErrorBoundary renderFailure={(retry) => <BrokenScreen onRetry={retry} />}>{children}</ErrorBoundary>
  </Reachable>
);
