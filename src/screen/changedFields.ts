const isSame = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other);

/**
 * The fields that the user has changed. Only they are saved: a colleague may have changed the others since. Fields
 * that mean something only `together` are saved as soon as one of them has changed.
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
 * What the user has added to a list and removed from it, laid over what others have made of it since. Two items with
 * the same name are one.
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

/**
 * The same where the list may be in several states by now: what a form began with, and what was sent since without an
 * answer.
 */
export const applyToListSince = <Item>(
  formers: readonly (readonly Item[])[],
  now: readonly Item[],
  latest: readonly Item[],
  getName?: (item: Item) => string,
): Item[] => formers.reduce<Item[]>((list, former) => applyToList(former, now, list, getName), [...latest]);
