import { isGlobalId } from './globalIds';
import * as schema from './schema.generated';

let enumValues: Set<unknown> | undefined;

const isEnumValue = (text: string) => {
  enumValues ??= new Set(Object.values(schema).flatMap((values) => Object.values(values)));
  return enumValues.has(text);
};

/**
 * Removes personal data from the variables of a failed operation, so that a crash report can contain them:
 *
 * - Ids, enum values, numbers and booleans stay.
 * - All other texts become "[text]".
 * - Fields for passwords are left out.
 */
export function getReportableVariables(value: unknown): unknown {
  if (typeof value === 'string') return isGlobalId(value) || isEnumValue(value) ? value : '[text]';
  if (Array.isArray(value)) return value.map(getReportableVariables);
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([key]) => !/password/i.test(key))
      .map(([key, field]) => [key, getReportableVariables(field)]),
  );
}
