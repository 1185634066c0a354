import { isGlobalId } from './globalIds';
import * as schema from './schema.generated';

let enumValues: Set<unknown> | undefined;

const isEnumValue = (text: string) => {
  enumValues ??= new Set(Object.values(schema).flatMap((values) => Object.values(values)));
  return enumValues.has(text);
};

/**
 * The variables of a failed operation, as far as a crash report may carry them: what names records and
 * states stays, what people wrote, names, phones and tokens do not, and passwords leave no trace.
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
