const second = 1000;

/** How long the app waits for an answer before it counts as lost. */
export const timeLimits = {
  request: 30 * second,
  /** What changes or makes a record may take its time, and must not be sent again lightly. */
  change: 60 * second,
  /** A whole download. */
  file: 10 * 60 * second,
  /** An upload may take as long as it likes, while something moves. */
  standstill: 2 * 60 * second,
};

export class TimeLimitError extends Error {
  constructor() {
    super('No answer in time');
  }
}

/** Waits for the work, but not for longer than that: then it goes on by itself, and nothing is known of its result. */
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
 * Fails unless the work ends in time; then its signal tells it to give up, as the caller's own `abort` does earlier.
 * With each call of `extend` the time begins anew.
 */
export async function withTimeLimit<Result>(
  milliseconds: number,
  work: (signal: AbortSignal, extend: () => void) => Promise<Result>,
  abort = new AbortController(),
): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let begin = () => {};
  const end = new Promise<never>((_, reject) => {
    begin = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        reject(new TimeLimitError());
        abort.abort();
      }, milliseconds);
    };
  });
  begin();
  try {
    return await Promise.race([work(abort.signal, begin), end]);
  } finally {
    clearTimeout(timer);
  }
}
