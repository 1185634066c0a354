import { useRef } from 'react';
import { applyToListSince, getChangedFields } from './changedFields';

/**
 * What a form has to save that began with these fields. What an earlier attempt has sent may be there, though it got
 * no answer: a field that was changed back since counts as changed.
 */
export function useChangedFields<Fields extends object>(
  before: Fields,
  together?: readonly (keyof Fields)[],
): (now: Fields) => Partial<Fields> {
  const sent = useRef<Fields[]>([]);
  return (now) => {
    const changes = [before, ...sent.current].map((former) => getChangedFields(former, now, together));
    sent.current.push(now);
    return Object.assign({}, ...changes);
  };
}

/** The same for a list that is saved as a whole: what the user has changed of it, laid over its `latest` state. */
export function useChangedList<Item>(getName?: (item: Item) => string) {
  const sent = useRef<(readonly Item[])[]>([]);
  return (before: readonly Item[], now: readonly Item[], latest: readonly Item[]): Item[] => {
    const formers = [before, ...sent.current];
    sent.current.push(now);
    return applyToListSince(formers, now, latest, getName);
  };
}
