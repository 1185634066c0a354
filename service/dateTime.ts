import { GraphQLError, GraphQLScalarType } from 'graphql';

/** A calendar day has no time, so that it is the same day in every time zone. */
export const date = new GraphQLScalarType<string, string>({
  name: 'Date',
  parseValue(value) {
    if (!/^\d{4}-\d\d-\d\d$/.test(String(value))) throw new GraphQLError(`"${value}" isn't a valid date.`);
    return String(value);
  },
});

/**
 * Requests may send times with any offset. The service stores them as UTC texts, which can be compared as
 * texts.
 */
export const dateTime = new GraphQLScalarType<string, string>({
  name: 'DateTime',
  parseValue: (value) => new Date(String(value)).toISOString(),
});
