import { type RefetchableQuery, refetchWithNewRequest } from '#/graphql/refetchActive';

type ScreenInFront = {
  /** Returns the queries that the screen shows. */
  getQueries(): readonly RefetchableQuery<unknown>[];
  /** Whether a form on the screen is being sent. */
  isSending(): boolean;
};

let inFront: ScreenInFront | undefined;

/** Makes this the screen in front, until the returned function is called or another screen replaces it. */
export function putInFront(screen: ScreenInFront): () => void {
  inFront = screen;
  return () => {
    if (inFront === screen) inFront = undefined;
  };
}

export const getScreenInFront = (): ScreenInFront | undefined => inFront;

/** Refetches all queries of the screen in front. If one fails, its data stays. */
export const refreshScreenInFront = (): Promise<unknown> =>
  Promise.allSettled((inFront?.getQueries() ?? []).map(refetchWithNewRequest));
