import { getTime } from '#/formatting/dates';
import { useMe } from '#/session/MeProvider';

type Person = { id: string } | null | undefined;

/** Tells what this user has made since then from what was there before, and from what colleagues make. */
export function useIsOwn() {
  const { me } = useMe();
  return (maker: Person, madeAt: string | null | undefined, since: Date): boolean =>
    maker?.id === me?.id && getTime(madeAt) >= since.getTime();
}
