const { isAbstractType } = require('graphql');

/**
 * Lists the types that implement each interface. Without this list, the client's cache loses fields of
 * fragments on interfaces.
 */
module.exports = {
  plugin(schema) {
    const interfaces = Object.values(schema.getTypeMap()).filter(isAbstractType);
    const possibleTypes = Object.fromEntries(
      interfaces.map((type) => [type.name, schema.getPossibleTypes(type).map(({ name }) => name)]),
    );
    return `export const possibleTypes: Record<string, string[]> = ${JSON.stringify(possibleTypes)};`;
  },
};
