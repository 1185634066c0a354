const usualLocale = 'en-US';

/** The service takes any text for a locale, "en_US" too; the engine breaks at what isn't written as it expects. */
export function readLocale(text: string | null | undefined): string {
  try {
    return Intl.getCanonicalLocales(text?.replaceAll('_', '-'))[0] ?? usualLocale;
  } catch {
    return usualLocale;
  }
}
