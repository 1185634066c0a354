import { getTime } from '#/formatting/dates';
import { useMe } from '#/session/MeProvider';

type Person = { id: string } | null | undefined;

/** Tells what this user has made since then from what colleagues made, or the user before. */
export function useIsOwn() {
  const { me } = useMe();
  return (maker: Person, madeAt: string | null | undefined, since: Date): boolean =>
    maker?.id === me?.id && getTime(madeAt) >= since.getTime();
}
