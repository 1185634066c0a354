const second = 1000;

/** How long the app waits for a response, in milliseconds. */
export const timeLimits = {
  request: 30 * second,
  /** Mutations get more time, because sending one again may create a duplicate. */
  change: 60 * second,
  /** After a lost response, the app tries for this long to find out whether the change was saved. */
  question: 5 * second,
  /** If the connection breaks during a change, the service may still need this long to save it. */
  saving: 3 * second,
  /** A complete download. */
  file: 10 * 60 * second,
  /** An upload may take any time, but fails after this time without progress. */
  standstill: 2 * 60 * second,
};

export class TimeLimitError extends Error {
  constructor() {
    super('No answer in time');
  }
}

/** If a timer ends this much too late, the phone has suspended the app. */
const delayBySuspension = second;

/**
 * Calls `onEnd` when the time is over. Returns a function that cancels this.
 * The time starts again if the phone has suspended the app in between. When the user returns, phones run overdue timers
 * first, and report only then what has become of the requests.
 */
export function startTimeLimit(milliseconds: number, onEnd: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const begin = () => {
    const end = Date.now() + milliseconds;
    timer = setTimeout(() => (Date.now() > end + delayBySuspension ? begin() : onEnd()), milliseconds);
  };
  begin();
  return () => clearTimeout(timer);
}

/** Waits for the work, but not longer than this. Then it returns undefined, and the work continues. */
export async function waitAtMost<Result>(
  milliseconds: number,
  work: Promise<Result>,
): Promise<Result | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), milliseconds);
  });
  const result = await Promise.race([work, end]);
  clearTimeout(timer);
  return result;
}

/**
 * Fails with a `TimeLimitError` if the work takes too long, and aborts it through its signal. Each call of `extend`
 * restarts the time. The caller can cancel the work earlier with `abort`.
 */
export async function withTimeLimit<Result>(
  milliseconds: number,
  work: (signal: AbortSignal, extend: () => void) => Promise<Result>,
  abort = new AbortController(),
): Promise<Result> {
  let cancel = () => {};
  let begin = () => {};
  const end = new Promise<never>((_, reject) => {
    begin = () => {
      cancel();
      cancel = startTimeLimit(milliseconds, () => {
        reject(new TimeLimitError());
        abort.abort();
      });
    };
  });
  begin();
  try {
    return await Promise.race([work(abort.signal, begin), end]);
  } finally {
    cancel();
  }
}
