import { GraphQLError, GraphQLScalarType } from 'graphql';

/** An amount as a text, so that no cent gets lost on the way. */
export const decimal = new GraphQLScalarType<string, string>({
  name: 'Decimal',
  parseValue(value) {
    const text = String(value);
    if (!/^-?\d+(\.\d+)?$/.test(text)) throw new GraphQLError(`"${text}" isn't a valid number.`);
    return text;
  },
});
