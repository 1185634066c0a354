/**
 * Returns the end of a long code, such as "1234-EFGH", so that users can compare it with the label. A short
 * code doesn't change.
 */
export const formatBarcode = (code: string): string =>
  code.length > 11 ? `${code.slice(-8, -4)}-${code.slice(-4)}`.toUpperCase() : code;
