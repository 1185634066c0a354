/** The end of a long code, "1234-EFGH", as people compare it with the label; a short one stays as it is. */
export const formatBarcode = (code: string): string =>
  code.length > 11 ? `${code.slice(-8, -4)}-${code.slice(-4)}`.toUpperCase() : code;
