import type { ReactNode } from 'react';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import type { IconColor, Theme } from './theme';

const [ThemeContextProvider, useTheme] = createRequiredContext<Theme>('ThemeProvider is not detected.');

export { useTheme };

export function ThemeProvider({ theme, children }: { theme: Theme; children: ReactNode }) {
  return <ThemeContextProvider value={theme}>{children}</ThemeContextProvider>;
}

/** Returns the colour of an icon role. */
export const useColor = (role: IconColor = 'default'): string => useTheme().palette.icon[role];
