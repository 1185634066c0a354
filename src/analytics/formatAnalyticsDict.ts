import { fromGlobalId, isGlobalId } from '#/graphql/globalIds';

type Values = Record<string, unknown>;

const mapEntries = (values: Values, map: (key: string, value: unknown) => [string, unknown]): Values =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => map(key, value)));

/** Replaces global ids with the numbers that analytics uses for the records. */
export const decodeBase64Dict = (values: Values): Values =>
  mapEntries(values, (key, value) => [
    key,
    typeof value === 'string' && isGlobalId(value) ? fromGlobalId(value) : value,
  ]);

const snakeCase = (key: string) =>
  key.charAt(0).toLowerCase() + key.slice(1).replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);

export const dictToSnakeCase = (values: Values): Values =>
  mapEntries(values, (key, value) => [snakeCase(key), value]);

/** Formats the properties of an event as analytics expects them. */
export const formatAnalyticsDict = (values: Values): Values => dictToSnakeCase(decodeBase64Dict(values));
