const { readdirSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const { concatAST, parse, Source } = require('graphql');

/**
 * Reads the schema's files in the order of their names. Otherwise the order could change with each run, and
 * so would the generated types. Tools that watch these types would then start again for no reason.
 */
module.exports = (folder) => {
  const names = readdirSync(folder, { recursive: true }).filter((name) => name.endsWith('.graphql'));
  const paths = names.sort().map((name) => join(folder, name));
  return concatAST(paths.map((path) => parse(new Source(readFileSync(path, 'utf8'), path))));
};
