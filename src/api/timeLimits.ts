const second = 1000;

/** How long the app waits for an answer before it counts as lost. */
export const timeLimits = {
  request: 30 * second,
  /** What changes or makes a record may take its time, and must not be sent again lightly. */
  change: 60 * second,
  /** Up and down. */
  file: 10 * 60 * second,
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

/** Fails unless the work ends in time; then its signal tells it to give up. */
export async function withTimeLimit<Result>(
  milliseconds: number,
  work: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> {
  const abort = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new TimeLimitError());
      abort.abort();
    }, milliseconds);
  });
  try {
    return await Promise.race([work(abort.signal), end]);
  } finally {
    clearTimeout(timer);
  }
}
