import { GraphQLError, GraphQLScalarType } from 'graphql';

/** A calendar day is one everywhere: it comes without a time. */
export const date = new GraphQLScalarType<string, string>({
  name: 'Date',
  parseValue(value) {
    if (!/^\d{4}-\d\d-\d\d$/.test(String(value))) throw new GraphQLError(`"${value}" isn't a valid date.`);
    return String(value);
  },
});

/** Times may come with any offset. Inside the service all are texts in UTC, which compare as they are. */
export const dateTime = new GraphQLScalarType<string, string>({
  name: 'DateTime',
  parseValue: (value) => new Date(String(value)).toISOString(),
});
