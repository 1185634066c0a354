import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { AnalyticsProvider } from '#/analytics/AnalyticsProvider';
import { ScreenNameProvider } from '#/analytics/ScreenNameProvider';
import { ToastProvider } from '#/components/feedback/ToastProvider';
import { AppLayersProvider } from '#/components/layout/AppLayer';
import { ThemeProvider } from '#/theme/ThemeProvider';
import { theme } from '#/theme/theme';

/** Renders a component that doesn't need a signed-in user. */
export const renderPart = (part: ReactElement) =>
  render(
    <AnalyticsProvider segmentWriteKey={undefined} appName="Test" version="1">
      <ScreenNameProvider>
        <ThemeProvider theme={theme}>
          <ToastProvider>
            <AppLayersProvider>{part}</AppLayersProvider>
          </ToastProvider>
        </ThemeProvider>
      </ScreenNameProvider>
    </AnalyticsProvider>,
  );
