import { cloneElement, type ReactElement } from 'react';

/** The texts of a screen, drawer or feature by key; a group holds texts that belong together. */
export type StringTable = { readonly [key: string]: string | StringTable };

const placeholders = /\{(\d+)\}/;

/**
 * Fills "{0}", "{1}" … with the values, in one pass: a value that itself holds "{1}" stays as it is.
 * Gives a string, or pieces for a text view to lay out when a value is an element.
 */
export function format(text: string, ...values: (string | number)[]): string;
export function format(
  text: string,
  ...values: (string | number | ReactElement)[]
): string | (string | ReactElement)[];
export function format(text: string, ...values: (string | number | ReactElement)[]) {
  // Splitting by a pattern with a group puts the placeholders' numbers at the odd places.
  const pieces = text.split(placeholders).map((piece, place) => {
    if (place % 2 === 0) return piece;
    const value = values[Number(piece)] ?? `{${piece}}`;
    return typeof value === 'object' ? cloneElement(value, { key: piece }) : String(value);
  });
  return pieces.every((piece) => typeof piece === 'string') ? pieces.join('') : pieces;
}

/**
 * The text at a key that is known only at run time, such as a value of the service, or at a path into a
 * group ("options.OneWeek"). Nothing where the table has no such text.
 */
export function get(table: StringTable, key: string | null | undefined): string | undefined {
  let entry: string | StringTable | undefined = table;
  for (const name of key?.split('.') ?? []) {
    entry = typeof entry === 'object' && Object.hasOwn(entry, name) ? entry[name] : undefined;
  }
  return typeof entry === 'string' ? entry : undefined;
}

/** The text of a value of the service, or the value itself where the table doesn't know it. */
export function textOrValue(table: StringTable, value: string): string {
  return get(table, value) ?? value;
}

/** The plural for every count but 1, so for zero as well: "0 notes". */
export function pluralUnlessOne(count: number, singular: string, plural: string): string {
  return count === 1 ? singular : plural;
}

/** The plural only for counts above 1, so the singular for zero: "0 invoice". */
export function pluralAboveOne(count: number, singular: string, plural: string): string {
  return count > 1 ? plural : singular;
}
