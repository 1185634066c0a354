import { useTheme } from '#/theme/ThemeProvider';

export type ScreenBackground = 'default' | 'content';

export function useScreenColor(background?: ScreenBackground): string {
  const { palette } = useTheme();
  return background === 'content' ? palette.surface.default : palette.background.default;
}
