const shortest = 3000;
const longest = 60_000;

/** Varies each pause at random. If all phones retried at the same moment, the service couldn't recover. */
export const pauseVariation = { getFactor: () => 0.5 + Math.random() };

/** Creates the pauses between retries. Each pause is twice as long as the last one, up to a minute. */
export function createGrowingPause() {
  let next = shortest;
  return {
    /** Returns the next pause in milliseconds. */
    take(): number {
      const pause = next * pauseVariation.getFactor();
      next = Math.min(2 * next, longest);
      return pause;
    },
    reset(): void {
      next = shortest;
    },
  };
}

/** Returns a retry function for each query that got no response and isn't being retried yet. */
export type GetUnanswered = () => readonly (() => Promise<unknown>)[];

const waiting = new Set<GetUnanswered>();
const pause = createGrowingPause();
let timer: ReturnType<typeof setTimeout> | undefined;
let runningCount = 0;
let isInFront = true;

/**
 * Retries all queries without a response together, with one growing pause for the whole app, so that an outage doesn't
 * get worse. Retries stop while the app is in the background. Call the returned function to end the retries of these
 * queries.
 */
export function retryUnanswered(getUnanswered: GetUnanswered): () => void {
  waiting.add(getUnanswered);
  retrySoon();
  return () => {
    waiting.delete(getUnanswered);
    settle();
  };
}

/** Starts the next retry after the shortest pause, for example because the user has asked for it. */
export function retrySoon(): void {
  pause.reset();
  scheduleRetries();
}

/** Call this whenever the app comes to the foreground or leaves it. */
export function setInFront(value: boolean): void {
  isInFront = value;
  retrySoon();
}

function scheduleRetries(): void {
  clearTimeout(timer);
  if (isInFront && waiting.size > 0) timer = setTimeout(retryAll, pause.take());
}

const findUnanswered = () => [...waiting].flatMap((getUnanswered) => getUnanswered());

function retryAll(): void {
  for (const retry of findUnanswered()) void attempt(retry);
  scheduleRetries();
  settle();
}

async function attempt(retry: () => Promise<unknown>): Promise<void> {
  runningCount += 1;
  await retry().catch(() => {});
  runningCount -= 1;
  settle();
}

/** Once all queries have a response, the outage is over, and the next pause is short again. */
function settle(): void {
  if (runningCount === 0 && findUnanswered().length === 0) retrySoon();
}
