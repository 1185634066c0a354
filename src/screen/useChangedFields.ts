import { useRef } from 'react';
import { applyToListSince, getChangedFields } from './changedFields';

/**
 * Returns a function that is called with the form's current fields before each attempt to save. It returns the fields
 * that have to be sent: those that differ from `before` or from any earlier attempt. An attempt without a response may
 * have been saved, so a field that the user has changed back since then must be sent too.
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

/**
 * Like `useChangedFields`, for a list that is saved as a whole. The function applies what the user has added and
 * removed to the `latest` list from the service, and returns the list to send.
 */
export function useChangedList<Item>(getName?: (item: Item) => string) {
  const sent = useRef<(readonly Item[])[]>([]);
  return (before: readonly Item[], now: readonly Item[], latest: readonly Item[]): Item[] => {
    const formers = [before, ...sent.current];
    sent.current.push(now);
    return applyToListSince(formers, now, latest, getName);
  };
}
