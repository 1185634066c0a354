const shortest = 3000;
const longest = 15_000;

/** Varies each pause at random. If all phones retried at the same moment, the service couldn't recover. */
export const pauseVariation = { getFactor: () => 0.5 + Math.random() };

/** Creates the pauses between retries. Each pause is twice as long as the last one, up to 15 seconds. */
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

type Retry = {
  /** Whether the latest request got no response, and is to be sent again now. */
  isNeeded(): boolean;
  send(): Promise<unknown>;
};

const retries = new Set<Retry>();
const pause = createGrowingPause();
let timer: ReturnType<typeof setTimeout> | undefined;
let runningCount = 0;
let isInFront = true;

/**
 * Sends a request again whenever it got no response, until the returned function is called. All requests without a
 * response are sent together, with one growing pause for the whole app, so that an outage doesn't get worse. Retries
 * stop while the app is in the background.
 */
export function retryUnanswered(retry: Retry): () => void {
  retries.add(retry);
  retrySoon();
  return () => {
    retries.delete(retry);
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
  if (isInFront && retries.size > 0) timer = setTimeout(retryAll, pause.take());
}

function retryAll(): void {
  const needed = [...retries].filter(({ isNeeded }) => isNeeded());
  for (const retry of needed) void attempt(retry);
  scheduleRetries();
  settle();
}

async function attempt({ send }: Retry): Promise<void> {
  runningCount += 1;
  await send().catch(() => {});
  runningCount -= 1;
  settle();
}

/** Once all requests have a response, the outage is over, and the next pause is short again. */
function settle(): void {
  if (runningCount === 0 && ![...retries].some(({ isNeeded }) => isNeeded())) retrySoon();
}
