import { Children } from 'react';
import { ErrorBoundary } from '#/components/feedback/ErrorBoundary';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { Column } from '#/components/layout/Column';
import type { BoxProps } from '#/components/layout/Row';
import { refreshScreenInFront } from './screenInFront';

/**
 * A column of parts, such as the sections of a page. If one of them can't be rendered, "Try again" replaces it, and all
 * others stay visible. Don't use this for forms and decisions, because users must see everything that they confirm.
 */
export const IndependentParts = ({ children, ...layout }: BoxProps) => (
  <Column {...layout}>
    {Children.map(children, (part) => (
      <ErrorBoundary
        renderFailure={(retry) => (
          // The missing value may belong to the screen's own data.
          <LoadFailure result={{ refetch: () => refreshScreenInFront().then(retry) }} />
        )}
      >
        {part}
      </ErrorBoundary>
    ))}
  </Column>
);
