import { retrySoon, retryUnanswered, setInFront } from './retries';

afterEach(() => void jest.useRealTimers());

/** Creates a query without a response. While `isDown` is true, its retries get no response either. */
function createReading() {
  const reading = { askedAt: [] as number[], isDown: true, isLost: true };
  const ask = async () => {
    reading.askedAt.push(Math.floor(Date.now() / 1000));
    reading.isLost = false;
    await new Promise((resolve) => setTimeout(resolve, 100));
    reading.isLost = reading.isDown;
  };
  return { reading, stop: retryUnanswered({ isNeeded: () => reading.isLost, send: ask }) };
}

type Reading = ReturnType<typeof createReading>['reading'];

const mend = (...readings: Reading[]) => {
  for (const reading of readings) reading.isDown = false;
};
const lose = (reading: Reading) => {
  reading.isLost = true;
};

test.each<[string, number[], Record<number, (one: Reading, other: Reading) => void>]>([
  ['the outage continues', [3, 9, 21, 36, 51, 66, 81, 96], {}],
  ['the user asks for it after 50 seconds', [3, 9, 21, 36, 53, 59, 71, 86, 101], { 50: retrySoon }],
  [
    'the app is in the background from second 10 to 60',
    [3, 9, 63, 69, 81, 96],
    { 10: () => setInFront(false), 60: () => setInFront(true) },
  ],
  ['it fails again while another query still fails', [3, 9, 21, 51], { 10: (one) => mend(one), 50: lose }],
  ['it fails again after all queries have recovered', [3, 9, 21, 51], { 10: mend, 50: lose }],
])('a query gets no response, and %s: it is retried after %j seconds', async (_, seconds, events) => {
  jest.useFakeTimers({ now: 0 });
  const [one, other] = [createReading(), createReading()];
  for (const [time, happen] of Object.entries(events)) {
    setTimeout(() => happen(one.reading, other.reading), Number(time) * 1000);
  }
  await jest.advanceTimersByTimeAsync(105_000);
  one.stop();
  other.stop();
  expect(one.reading.askedAt).toEqual(seconds);
});
