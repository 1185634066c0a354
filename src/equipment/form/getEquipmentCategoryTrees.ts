import { ROOT_NAME, toPath, toPathKey } from '#/components/drawers/treePaths';

type Named = { id: string; name: string };

export type EquipmentTypeNode = Named & { serviceCategory: string | null; path: readonly Named[] };

type Trees = {
  /** The names on each level, by the key of the level's path. */
  tree: Record<string, string[]>;
  /** The id of the type at the end of each path. */
  pathIdMap: Record<string, string>;
  /** The service categories of the top-level types, by the type's name. */
  categoryTranslations: Record<string, string>;
};

/** Turns the service's list of types into a tree. Each type in the list contains its path up to the top level. */
export function getEquipmentCategoryTrees(
  nodes: readonly (EquipmentTypeNode | null)[] | null | undefined,
): Trees {
  const trees: Trees = { tree: {}, pathIdMap: {}, categoryTranslations: {} };
  if (!nodes) return trees;
  const { tree, pathIdMap, categoryTranslations } = trees;

  const types = nodes.filter((node) => node !== null);
  const topLevel = types.filter(({ path }) => path.length === 1);
  const topLevelNames = new Map(topLevel.map(({ id, name }) => [id, name]));
  for (const { name, serviceCategory } of topLevel) {
    if (serviceCategory) categoryTranslations[name] ??= serviceCategory;
  }
  // A single top-level type is left out, because its level would have only one row.
  const isSingle = topLevelNames.size === 1;

  for (const { id: ownId, path } of types) {
    const place = [ROOT_NAME];
    for (const { id, name } of [...path].reverse()) {
      const topLevelName = topLevelNames.get(id);
      if (topLevelName !== undefined) {
        if (!isSingle) place.push(topLevelName);
        pathIdMap[toPathKey(place)] = id;
      } else {
        if (id === ownId) {
          const level = toPathKey(place);
          tree[level] = [...(tree[level] ?? []), name];
          pathIdMap[toPathKey([...place, name])] = id;
        }
        place.push(name);
      }
    }
  }
  if (!isSingle) tree[ROOT_NAME] = [...new Set(topLevelNames.values())];
  return trees;
}

/** The name under which the tree lists a type. */
export function displayName(id: string, pathIdMap: Trees['pathIdMap']): string {
  const key = Object.keys(pathIdMap).find((key) => pathIdMap[key] === id);
  return key ? (toPath(key).at(-1) ?? '') : '';
}
