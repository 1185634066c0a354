/** On phones, the fonts are part of the installed app: see `app.config.ts`. */
export function registerFonts(): void {}

export const fallbackFaces = '';
