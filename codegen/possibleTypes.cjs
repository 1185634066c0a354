const { isAbstractType } = require('graphql');

/** Lists the types behind each interface: without it the client's cache loses what fragments on them read. */
module.exports = {
  plugin(schema) {
    const interfaces = Object.values(schema.getTypeMap()).filter(isAbstractType);
    const possibleTypes = Object.fromEntries(
      interfaces.map((type) => [type.name, schema.getPossibleTypes(type).map(({ name }) => name)]),
    );
    return `export const possibleTypes: Record<string, string[]> = ${JSON.stringify(possibleTypes)};`;
  },
};
