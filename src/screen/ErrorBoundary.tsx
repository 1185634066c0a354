import { Component, type ErrorInfo, type ReactNode } from 'react';
import { BypassCache } from '#/graphql/BypassCache';
import { crashReports } from '#/platform/crashReports';

type Props = {
  /** Stands in place of what can't be rendered, until `retry` renders it anew. */
  renderFailure(retry: () => void): ReactNode;
  children: ReactNode;
};

/** What can't be rendered takes along what is in here, and nothing else. */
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
