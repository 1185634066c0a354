/** The service takes any text for a locale, "en_US" too; the engine breaks at what isn't written as it expects. */
export function readLocale(text: string | null | undefined): string {
  const locale = text?.replaceAll('_', '-') || 'en-US';
  try {
    new Intl.NumberFormat(locale);
    return locale;
  } catch {
    return 'en-US';
  }
}
