import { Component, type ErrorInfo, type ReactNode } from 'react';
import { BypassCache } from '#/graphql/BypassCache';
import { crashReports } from '#/platform/crashReports';

type Props = {
  /** Rendered instead of the children after an error. `retry` renders the children again. */
  renderFailure(retry: () => void): ReactNode;
  children: ReactNode;
};

/** If its children can't be rendered, replaces only them, so that everything around them stays. */
export class ErrorBoundary extends Component<Props, { isBroken: boolean; wasBroken: boolean }> {
  override state = { isBroken: false, wasBroken: false };

  static getDerivedStateFromError = () => ({ isBroken: true, wasBroken: true });

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    crashReports.captureException(error, { componentStack });
  }

  override render() {
    const { renderFailure, children } = this.props;
    if (this.state.isBroken) return renderFailure(() => this.setState({ isBroken: false }));
    return this.state.wasBroken ? <BypassCache>{children}</BypassCache> : children;
  }
}
