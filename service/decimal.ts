import { GraphQLError, GraphQLScalarType } from 'graphql';

/** Amounts are texts, because floating-point numbers could lose cents. */
export const decimal = new GraphQLScalarType<string, string>({
  name: 'Decimal',
  parseValue(value) {
    const text = String(value);
    if (!/^-?\d+(\.\d+)?$/.test(text)) throw new GraphQLError(`"${text}" isn't a valid number.`);
    return text;
  },
});
