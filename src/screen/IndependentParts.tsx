import { Children, type ReactNode } from 'react';
import { ErrorBoundary } from '#/components/feedback/ErrorBoundary';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { refreshScreenInFront } from './screenInFront';

/**
 * Renders parts of a page, such as its sections. If one of them can't be rendered, "Try again" replaces it, and all
 * others stay visible. Don't use this for forms and decisions, because users must see everything that they confirm.
 */
export const IndependentParts = ({ children }: { children: ReactNode }) =>
  Children.map(children, (part) => (
    <ErrorBoundary
      renderFailure={(retry) => (
        // The missing value may belong to the screen's own data.
        <LoadFailure result={{ refetch: () => refreshScreenInFront().then(retry) }} />
      )}
    >
      {part}
    </ErrorBoundary>
  ));
