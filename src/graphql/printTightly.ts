import { type ASTNode, stripIgnoredCharacters } from 'graphql';

const texts = new WeakMap<ASTNode, string>();

/** Returns a query's text without the indentation, which is more than a quarter of it. */
export function printTightly(document: ASTNode, print: (document: ASTNode) => string): string {
  const text = texts.get(document) ?? stripIgnoredCharacters(print(document));
  texts.set(document, text);
  return text;
}
