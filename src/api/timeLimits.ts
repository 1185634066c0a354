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

/** Waits for the work, but not for longer than that. It goes on by itself. */
export async function waitAtMost(milliseconds: number, work: Promise<unknown>): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise((resolve) => {
    timer = setTimeout(resolve, milliseconds);
  });
  await Promise.race([work, end]);
  clearTimeout(timer);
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
