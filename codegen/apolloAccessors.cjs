const { convertFactory } = require('@graphql-codegen/visitor-plugin-common');
const { Kind } = require('graphql');

/** Converts an operation's name in the same way as the generator: "CreateCYOVDispatch" becomes "CreateCyovDispatch". */
const convertName = convertFactory({});

/**
 * For each operation, adds a `use…Query` and `use…LazyQuery`, or a `use…Mutation`, next to its typed
 * document.
 */
module.exports = {
  plugin(_schema, documents) {
    const operations = documents
      .flatMap((file) => file.document?.definitions ?? [])
      .filter((definition) => definition.kind === Kind.OPERATION_DEFINITION && definition.name);
    const used = new Set();
    const accessor = (maker, name, kind) => {
      used.add(maker);
      return `export const use${name}${kind} = ${maker}(${name}Document);`;
    };
    const accessors = operations.flatMap(({ name: { value }, operation }) => {
      const name = convertName(value);
      return operation === 'query'
        ? [accessor('queryAccessor', name, 'Query'), accessor('lazyQueryAccessor', name, 'LazyQuery')]
        : [accessor('mutationAccessor', name, 'Mutation')];
    });
    return {
      prepend: used.size ? [`import { ${[...used].join(', ')} } from '#/graphql/accessors';`] : [],
      content: accessors.join('\n'),
    };
  },
};
