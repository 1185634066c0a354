/** On phones the faces are part of the installed app: see `app.config.ts`. */
export function registerFonts(): void {}

export const fallbackFaces = '';
