import { GraphQLScalarType } from 'graphql';

/** Times may come with any offset. Inside the service all are texts in UTC, which compare as they are. */
export const dateTime = new GraphQLScalarType<string, string>({
  name: 'DateTime',
  parseValue: (value) => new Date(String(value)).toISOString(),
});
