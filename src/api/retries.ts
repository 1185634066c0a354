const shortest = 3000;
const longest = 60_000;

/** Makes each pause longer or shorter: phones that asked all at once would keep the service from coming back. */
export const chance = { getFactor: () => 0.5 + Math.random() };

/** The pauses between attempts at what gets no answer. Each is twice as long as the one before, up to a minute. */
export function createGrowingPause() {
  let next = shortest;
  return {
    /** The next one, in milliseconds. */
    take(): number {
      const pause = next * chance.getFactor();
      next = Math.min(2 * next, longest);
      return pause;
    },
    beginAnew(): void {
      next = shortest;
    },
  };
}

/** Gives how to ask for each thing that got no answer, and isn't being asked for already. */
export type GetUnanswered = () => readonly (() => Promise<unknown>)[];

const waiting = new Set<GetUnanswered>();
const pause = createGrowingPause();
let timer: ReturnType<typeof setTimeout> | undefined;
let underWay = 0;
let isInFront = true;

/**
 * Asks in rounds for what got no answer: for everything at once, with one growing pause for the whole app, and only
 * while the app is in front. So those who wait for the end of an outage don't make it worse. Returns how to stop.
 */
export function retryUnanswered(getUnanswered: GetUnanswered): () => void {
  waiting.add(getUnanswered);
  askSoon();
  return () => {
    waiting.delete(getUnanswered);
    settle();
  };
}

/** Has the next round come after the shortest pause: somebody looks at what is missing, or wants it now. */
export function askSoon(): void {
  pause.beginAnew();
  awaitRound();
}

/** Is told whenever the app comes to the front or leaves it. */
export function setInFront(value: boolean): void {
  isInFront = value;
  askSoon();
}

function awaitRound(): void {
  clearTimeout(timer);
  if (isInFront && waiting.size > 0) timer = setTimeout(beginRound, pause.take());
}

const findUnanswered = () => [...waiting].flatMap((getUnanswered) => getUnanswered());

function beginRound(): void {
  for (const ask of findUnanswered()) void attempt(ask);
  awaitRound();
  settle();
}

async function attempt(ask: () => Promise<unknown>): Promise<void> {
  underWay += 1;
  await ask().catch(() => {});
  underWay -= 1;
  settle();
}

/** Once everything is answered, the outage is over. */
function settle(): void {
  if (underWay === 0 && findUnanswered().length === 0) askSoon();
}
