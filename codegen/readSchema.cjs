const { readdirSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const { concatAST, GraphQLError, parse, Source } = require('graphql');
const { validateSDL } = require('graphql/validation/validate');

/**
 * Reads the schema's files in the order of their names. Otherwise the order could change with each run, and
 * so would the generated types. Tools that watch these types would then start again for no reason.
 */
module.exports = (folder) => {
  const names = readdirSync(folder, { recursive: true }).filter((name) => name.endsWith('.graphql'));
  const paths = names.sort().map((name) => join(folder, name));
  const schema = concatAST(paths.map((path) => parse(new Source(readFileSync(path, 'utf8'), path))));
  const errors = validateSDL(schema);
  // For any other type of error, the generator prints the stack.
  if (errors.length) throw new GraphQLError(errors.join('\n\n'));
  return schema;
};
