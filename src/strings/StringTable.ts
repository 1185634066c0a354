import { cloneElement, type ReactElement } from 'react';

/** The texts of a screen, drawer or feature by key. Texts that belong together can form a group. */
export type StringTable = { readonly [key: string]: string | StringTable };

const placeholders = /\{(\d+)\}/;

/**
 * Replaces "{0}", "{1}" and so on with the values. If a value itself contains "{1}", that isn't replaced.
 * Returns a string. If a value is an element, returns a list of strings and elements for a text view.
 */
export function format(text: string, ...values: (string | number)[]): string;
export function format(
  text: string,
  ...values: (string | number | ReactElement)[]
): string | (string | ReactElement)[];
export function format(text: string, ...values: (string | number | ReactElement)[]) {
  // Splitting by a pattern with a group puts the placeholders' numbers at the odd positions.
  const pieces = text.split(placeholders).map((piece, place) => {
    if (place % 2 === 0) return piece;
    const value = values[Number(piece)] ?? `{${piece}}`;
    return typeof value === 'object' ? cloneElement(value, { key: piece }) : String(value);
  });
  return pieces.every((piece) => typeof piece === 'string') ? pieces.join('') : pieces;
}

/**
 * Returns the text for a key that is known only at run time, such as a value from the service. The key can
 * also be a path into a group ("options.OneWeek"). Returns undefined if the table has no such text.
 */
export function get(table: StringTable, key: string | null | undefined): string | undefined {
  let entry: string | StringTable | undefined = table;
  for (const name of key?.split('.') ?? []) {
    entry = typeof entry === 'object' && Object.hasOwn(entry, name) ? entry[name] : undefined;
  }
  return typeof entry === 'string' ? entry : undefined;
}

/** Returns the text for a value from the service, or the value itself if the table has no text for it. */
export function textOrValue(table: StringTable, value: string): string {
  return get(table, value) ?? value;
}

/** Returns the plural for every count except 1, so also for zero: "0 notes". */
export function pluralUnlessOne(count: number, singular: string, plural: string): string {
  return count === 1 ? singular : plural;
}

/** Returns the plural only for counts above 1, so not for zero: "0 invoice". */
export function pluralAboveOne(count: number, singular: string, plural: string): string {
  return count > 1 ? plural : singular;
}
