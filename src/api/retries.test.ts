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
  ['the outage continues', [3, 9, 21, 45, 93, 153], {}],
  ['the user asks for it after 50 seconds', [3, 9, 21, 45, 53, 59, 71, 95, 143], { 50: retrySoon }],
  [
    'the app is in the background from second 10 to 100',
    [3, 9, 103, 109, 121, 145],
    { 10: () => setInFront(false), 100: () => setInFront(true) },
  ],
  ['it fails again while another query still fails', [3, 9, 21, 93], { 10: (one) => mend(one), 50: lose }],
  ['it fails again after all queries have recovered', [3, 9, 21, 51], { 10: mend, 50: lose }],
])('a query gets no response, and %s: it is retried after %j seconds', async (_, seconds, events) => {
  jest.useFakeTimers({ now: 0 });
  const [one, other] = [createReading(), createReading()];
  for (const [time, happen] of Object.entries(events)) {
    setTimeout(() => happen(one.reading, other.reading), Number(time) * 1000);
  }
  await jest.advanceTimersByTimeAsync(160_000);
  one.stop();
  other.stop();
  expect(one.reading.askedAt).toEqual(seconds);
});
