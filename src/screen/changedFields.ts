const isSame = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other);

/**
 * Returns the fields that the user has changed. Only these are sent, because a colleague may have changed the others in
 * the meantime. If one of the fields in `together` has changed, all of them are sent, because they depend on each
 * other.
 */
export function getChangedFields<Fields extends object>(
  before: NoInfer<Fields>,
  now: Fields,
  together: readonly (keyof Fields)[] = [],
): Partial<Fields> {
  const hasChanged = (key: keyof Fields) => !isSame(before[key], now[key]);
  const isGroupChanged = together.some(hasChanged);
  const changed = (Object.keys(now) as (keyof Fields)[]).filter((key) =>
    together.includes(key) ? isGroupChanged : hasChanged(key),
  );
  return Object.fromEntries(changed.map((key) => [key, now[key]])) as Partial<Fields>;
}

/**
 * Applies what the user has added to a list and removed from it to the latest list, so that the changes of colleagues
 * stay. Two items with the same name count as the same item.
 */
export function applyToList<Item>(
  before: readonly Item[],
  now: readonly Item[],
  latest: readonly Item[],
  getName: (item: Item) => string = JSON.stringify,
): Item[] {
  const isIn = (list: readonly Item[]) => (item: Item) =>
    list.some((other) => getName(item) === getName(other));
  const isRemoved = (item: Item) => isIn(before)(item) && !isIn(now)(item);
  const isAdded = (item: Item) => !isIn(before)(item) && !isIn(latest)(item);
  return [...latest.filter((item) => !isRemoved(item)), ...now.filter(isAdded)];
}
