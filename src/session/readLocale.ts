/**
 * Returns a locale that `Intl` accepts. The service stores any text as a locale, and `Intl` throws at an
 * invalid one such as "en_US".
 */
export function readLocale(text: string | null | undefined): string {
  const locale = text?.replaceAll('_', '-') || 'en-US';
  try {
    // Not every engine has this function. The first `Intl.NumberFormat` would check the locale too, but takes 20 ms.
    Intl.getCanonicalLocales?.(locale);
    return locale;
  } catch {
    return 'en-US';
  }
}
