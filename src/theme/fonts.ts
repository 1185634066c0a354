/** On phones, the fonts are part of the installed app. `app.config.ts` lists them. */
export function registerFonts(): void {}

export const fallbackFaces = '';
