import { type Asked, readAnew } from '#/graphql/refetchActive';

type ScreenInFront = {
  /** What it shows. */
  getQueries(): readonly Asked<unknown>[];
  /** Whether it is a form that is being sent. */
  isSending(): boolean;
};

let inFront: ScreenInFront | undefined;

/** Makes a screen the one in front, until the returned function is called or another one takes its place. */
export function putInFront(screen: ScreenInFront): () => void {
  inFront = screen;
  return () => {
    if (inFront === screen) inFront = undefined;
  };
}

export const getScreenInFront = (): ScreenInFront | undefined => inFront;

/** Asks for all that it shows. What can't be read stays as it was. */
export const refreshScreenInFront = (): Promise<unknown> =>
  Promise.allSettled((inFront?.getQueries() ?? []).map(readAnew));
