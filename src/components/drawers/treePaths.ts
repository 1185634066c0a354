/** A place in a tree is the names on the way to it, from this one on. */
export const ROOT_NAME = 'root';
export const SEPARATOR = '->';

export type TreePath = readonly string[];

export const rootPath: TreePath = [ROOT_NAME];

export const toPathKey = (path: TreePath): string => path.join(SEPARATOR);

export const toPath = (key: string): TreePath => key.split(SEPARATOR);

/** What each level lists, by the key of its path. A path without an entry ends on something to choose. */
export type Levels = Readonly<Record<string, readonly string[]>>;

export const isLevel = (levels: Levels, path: TreePath): boolean => Object.hasOwn(levels, toPathKey(path));

/** All that can be searched for, in the order in which it is found. */
export const sortPaths = (keys: readonly string[]): TreePath[] =>
  // The phones' engine has no `toSorted`.
  keys.map(toPath).sort((a, b) => a.join('').localeCompare(b.join('')));

/** The paths whose last name holds the text. */
export function searchPaths(paths: readonly TreePath[], text: string): TreePath[] {
  const wanted = text.toLowerCase();
  return paths.filter((path) => path.at(-1)?.toLowerCase().includes(wanted));
}
