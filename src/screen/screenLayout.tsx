import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { ExceptionView } from '#/components/feedback/ExceptionView';
import { useMe } from '#/session/MeProvider';
import { ErrorBoundary } from './ErrorBoundary';
import { Reachable } from './Reachable';
import { Screen } from './Screen';

function BrokenScreen({ onRetry }: { onRetry(): void }) {
  const navigation = useNavigation();
  const { me, refetch } = useMe();

  const retry = async () => {
    // The one record that every screen may read and none asks for.
    if (me) await refetch().catch(() => {});
    onRetry();
  };
  return (
    <Screen navigationType={navigation.canGoBack() ? 'back' : undefined}>
      <ExceptionView onRetryPressed={retry} />
    </Screen>
  );
}

/** The `screenLayout` of every navigator. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <Reachable>
    <ErrorBoundary renderFailure={(retry) => <BrokenScreen onRetry={retry} />}>{children}</ErrorBoundary>
  </Reachable>
);
