import { useNavigation } from '@react-navigation/native';
import { Component, type ErrorInfo, type ReactElement } from 'react';
import { ExceptionView } from '#/components/feedback/ExceptionView';
import { StartAnew } from '#/graphql/StartAnew';
import { crashReports } from '#/platform/crashReports';
import { useMe } from '#/session/MeProvider';
import { Screen } from './Screen';

type Props = { children: ReactElement };

/** What can't be rendered takes its own screen with it, and no other. */
class ScreenBoundary extends Component<Props, { isBroken: boolean; wasBroken: boolean }> {
  override state = { isBroken: false, wasBroken: false };

  static getDerivedStateFromError = () => ({ isBroken: true, wasBroken: true });

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    crashReports.captureException(error, { componentStack });
  }

  override render() {
    if (this.state.isBroken) return <BrokenScreen onRetry={() => this.setState({ isBroken: false })} />;
    if (this.state.wasBroken) return <StartAnew>{this.props.children}</StartAnew>;
    return this.props.children;
  }
}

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
export const screenLayout = ({ children }: Props) => <ScreenBoundary>{children}</ScreenBoundary>;
