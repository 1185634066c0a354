import { learnServiceTime } from '#/api/serviceTime';
import {
  type AttemptStart,
  createDuplicateGuard,
  createSessionMemory,
  EarlierAttemptSaved,
} from './duplicateGuard';

class Refusal extends Error {}
class GatewayTimeout extends Error {}

/** All attempts that fail get no response. */
const noResponse = { isRefusal: () => false, isGatewayTimeout: () => false };

type Outcome =
  | 'answered'
  | 'late'
  | 'lost'
  | 'answerLost'
  | 'lateAnswerLost'
  | 'refused'
  /** The attempt is refused, because an earlier one reaches the service at the same moment. */
  | 'overtaken'
  /** A gateway gives up, and nothing is saved. */
  | 'timedOut'
  /** A gateway gives up, and the service saves the record five seconds later. */
  | 'savedLate';

/** A service that saves what it receives. Its responses can get lost. */
function createPeer() {
  const held: string[] = [];
  const heldSince: number[] = [];
  const session = createSessionMemory();
  let guard = createDuplicateGuard(session);
  let canBeAsked = true;
  let askedCount = 0;
  return {
    held,
    getAskedCount: () => askedCount,
    getGuard: () => guard,
    setConnected: (isConnected: boolean) => {
      canBeAsked = isConnected;
    },
    succeed: () => guard.finish(),
    openAnotherScreen: () => {
      guard = createDuplicateGuard(session);
    },
    send(content: string, outcome: Outcome = 'answered', isSingle = false) {
      return guard.sendOnce('note', content, {
        async send() {
          if (outcome === 'refused') throw new Refusal();
          const save = () => {
            heldSince[held.push(content) - 1] = Date.now();
          };
          if (outcome === 'savedLate') setTimeout(save, 5000);
          if (outcome === 'savedLate' || outcome === 'timedOut') throw new GatewayTimeout();
          if (outcome.startsWith('late')) await new Promise((resolve) => setTimeout(resolve, 20));
          if (outcome !== 'lost') save();
          if (outcome === 'overtaken') throw new Refusal();
          if (/lost/i.test(outcome)) throw new Error('No answer');
          return content;
        },
        async isAlreadySaved({ since }) {
          askedCount += 1;
          if (!canBeAsked) throw new Error('No answer');
          return held.some((one, index) => one === content && heldSince[index]! >= since.getTime());
        },
        isRefusal: (error) => error instanceof Refusal,
        isGatewayTimeout: (error) => error instanceof GatewayTimeout,
        isSingle,
      });
    },
  };
}

const minute = 60_000;
const hour = 60 * minute;

afterEach(() => void jest.useRealTimers());

test('after a lost response, the guard asks the service before it sends the same again', async () => {
  const peer = createPeer();
  await expect(peer.send('a', 'answerLost')).rejects.toThrow();
  await peer.send('a');
  await expect(peer.send('b', 'lost')).rejects.toThrow();
  await peer.send('b');
  expect(peer.held).toEqual(['a', 'b']);
  expect(peer.getAskedCount()).toBe(2);
});

test('if the service can’t say whether an attempt was saved, nothing is sent, and the next attempt asks again', async () => {
  const peer = createPeer();
  await expect(peer.send('a', 'answerLost')).rejects.toThrow();
  peer.setConnected(false);
  await expect(peer.send('a')).rejects.toThrow();
  peer.setConnected(true);
  await peer.send('a');
  expect(peer.held).toEqual(['a']);
});

test.each([
  ['presses again soon, and the service saves the first attempt late', 'savedLate', 2, false, 1, 2],
  ['changes the text soon, and there can be only one record', 'savedLate', 2, true, 1, 2],
  ['presses again soon, and the first attempt was lost', 'timedOut', 2, false, 1, 2],
  ['presses again after more than ten seconds', 'timedOut', 11, false, 1, 1],
] as const)(
  'after a gateway’s timeout, nothing is saved twice if the user %s',
  async (_, outcome, seconds, isSingle, savedCount, askedCount) => {
    jest.useFakeTimers();
    const peer = createPeer();
    await expect(peer.send('a', outcome, isSingle)).rejects.toThrow(GatewayTimeout);
    jest.advanceTimersByTime(seconds * 1000);
    const pressedAt = Date.now();
    const [result] = await Promise.allSettled([
      peer.send(isSingle ? 'b' : 'a', 'answered', isSingle),
      jest.advanceTimersByTimeAsync(10_000 - seconds * 1000),
    ]);
    expect(result.status).toBe(isSingle ? 'rejected' : 'fulfilled');
    expect(peer.held.length).toBe(savedCount);
    expect(peer.getAskedCount()).toBe(askedCount);
    expect(Date.now() - pressedAt).toBeLessThan(10_000);
  },
);

test('a refusal counts as a success only if an earlier attempt got no response and was saved', async () => {
  const peer = createPeer();
  await peer.send('a');
  peer.succeed();
  peer.openAnotherScreen();
  await expect(peer.send('a', 'refused')).rejects.toThrow(Refusal);
  await expect(peer.send('a', 'refused')).rejects.toThrow(Refusal);

  await expect(peer.send('b', 'lost')).rejects.toThrow();
  await peer.send('b', 'overtaken');
  expect(peer.held).toEqual(['a', 'b']);
});

test('an accepted step isn’t sent again, unless other content has replaced it or may have replaced it', async () => {
  const peer = createPeer();
  await peer.send('a');
  // The next step may need this response.
  expect(await peer.send('a')).toBe('a');
  await expect(peer.send('b', 'refused')).rejects.toThrow();
  await peer.send('a');
  expect(peer.held).toEqual(['a']);

  await expect(peer.send('b', 'answerLost')).rejects.toThrow();
  await peer.send('a');
  expect(peer.held).toEqual(['a', 'b', 'a']);
});

test('a reopened form sends nothing twice, but can send the same again after a success or an hour', async () => {
  jest.useFakeTimers();
  const peer = createPeer();
  await expect(peer.send('a', 'answerLost')).rejects.toThrow();
  peer.openAnotherScreen();
  await peer.send('a');
  expect(peer.held).toEqual(['a']);

  peer.succeed();
  peer.openAnotherScreen();
  await peer.send('a');
  expect(peer.held).toEqual(['a', 'a']);

  await expect(peer.send('b', 'answerLost')).rejects.toThrow();
  jest.advanceTimersByTime(hour);
  peer.openAnotherScreen();
  await peer.send('b');
  expect(peer.held).toEqual(['a', 'a', 'b', 'b']);
});

test.each([
  [
    'a lost response is remembered for ten minutes after the latest attempt',
    [['a', 'lost'], 8.5, 'reopen', ['a', 'answerLost'], 2, 'reopen', ['a']],
    'a',
  ],
  [
    'a lost response is remembered while other changes succeed',
    [['a', 'answerLost'], 'reopen', ['b'], 'succeed', 'reopen', ['a']],
    'ab',
  ],
  [
    'a record that was found after two minutes is still found from a reopened form',
    [['a', 'answerLost'], 2, ['a'], 'reopen', ['a']],
    'a',
  ],
  [
    'a change that has succeeded after a lost response can be repeated, even if it gets lost at first',
    [['a', 'answerLost'], ['a'], 'succeed', 0.1, ['a', 'lost'], ['a']],
    'aa',
  ],
  ['a step can go back to its first content', [['a'], ['b'], ['a']], 'aba'],
] as const)('%s', async (_, events, saved) => {
  jest.useFakeTimers();
  const peer = createPeer();
  for (const event of events) {
    if (event === 'reopen') peer.openAnotherScreen();
    else if (event === 'succeed') peer.succeed();
    else if (typeof event === 'number') jest.advanceTimersByTime(event * minute);
    else await peer.send(event[0], event[1]).catch(() => {});
  }
  expect(peer.held.join('')).toBe(saved);
});

test('a form recognises its own attempt even after an hour, and even if another form made the first one', async () => {
  jest.useFakeTimers();
  const peer = createPeer();
  await expect(peer.send('a', 'lost')).rejects.toThrow();
  peer.openAnotherScreen();
  await expect(peer.send('a', 'answerLost')).rejects.toThrow();
  jest.advanceTimersByTime(hour);
  await peer.send('a');
  expect(peer.held).toEqual(['a']);
});

test.each([
  ['', false],
  [', also in reopened forms', true],
])(
  'if the same record was saved a moment ago, a second one that got lost is sent again%s',
  async (_, isReopened) => {
    jest.useFakeTimers();
    const peer = createPeer();
    for (const note of ['a', 'b']) {
      await peer.send(note);
      peer.succeed();
      jest.advanceTimersByTime(5000);
    }
    if (isReopened) peer.openAnotherScreen();
    await expect(peer.send('a', 'lost')).rejects.toThrow();
    if (isReopened) peer.openAnotherScreen();
    await peer.send('a');
    expect(peer.held).toEqual(['a', 'b', 'a']);
  },
);

test.each([
  ['succeeds', 'late'],
  ['loses its response', 'lateAnswerLost'],
] as const)(
  'a reopened form doesn’t send the same while the first form’s request is running, which then %s',
  async (_, outcome) => {
    const peer = createPeer();
    const first = peer.send('a', outcome);
    const ended = first.then(peer.getGuard().finish, () => {});
    await new Promise((resolve) => setTimeout(resolve));
    peer.openAnotherScreen();
    await Promise.all([ended, peer.send('a')]);
    expect(peer.held).toEqual(['a']);
  },
);

test('if there can be only one record and an earlier attempt was saved, other content isn’t sent', async () => {
  const peer = createPeer();
  await expect(peer.send('a', 'answerLost', true)).rejects.toThrow();
  await expect(peer.send('b', 'answered', true)).rejects.toThrow(EarlierAttemptSaved);
  await peer.send('a', 'answered', true);
  expect(peer.held).toEqual(['a']);

  const other = createPeer();
  await expect(other.send('a', 'lost', true)).rejects.toThrow();
  await other.send('b', 'answered', true);
  expect(other.held).toEqual(['b']);
});

test('if a later step fails, the accepted step is sent neither with other content nor from a reopened form', async () => {
  const peer = createPeer();
  await peer.send('a', 'answered', true);
  await expect(peer.send('b', 'answered', true)).rejects.toThrow(EarlierAttemptSaved);
  peer.openAnotherScreen();
  await peer.send('a', 'answered', true);
  expect(peer.held).toEqual(['a']);
});

test.each([
  ['after the change has succeeded', 'succeed'],
  ['from a reopened form', 'openAnotherScreen'],
] as const)('other content can be sent %s, even if there can be only one record', async (_, goOn) => {
  const peer = createPeer();
  await expect(peer.send('a', 'answerLost', true)).rejects.toThrow();
  peer[goOn]();
  await peer.send('b', 'answered', true);
  expect(peer.held).toEqual(['a', 'b']);
});

test.each([
  ['a reopened form also calls the first form’s check', true, 'machine', 'a.jpg', 1],
  ['after another upload of the same file, the first upload is also checked', false, 'machine', 'b.jpg', 1],
  ['a step isn’t taken for another one with the same content', true, 'photo', 'a.jpg', 2],
])('%s', async (_, isReopened, secondStep, secondFile, sentCount) => {
  const session = createSessionMemory();
  const guard = createDuplicateGuard(session);
  const send = jest.fn(() => Promise.reject(new Error('No answer')));
  // Only the first attempt's check recognises the record.
  const attempt = (variables: string, isAlreadySaved: boolean) => ({
    send,
    variables,
    isAlreadySaved: async () => isAlreadySaved,
    ...noResponse,
  });
  await expect(guard.sendOnce('machine', 'a', attempt('a.jpg', true))).rejects.toThrow();
  const second = isReopened ? createDuplicateGuard(session) : guard;
  await second.sendOnce(secondStep, 'a', attempt(secondFile, false)).catch(() => {});
  expect(send).toHaveBeenCalledTimes(sentCount);
});

const delay = () => new Promise((resolve) => setTimeout(resolve, 10));

test.each([
  ['for the first time', 0],
  ['after a lost response', 1],
])('if two forms send the same at once %s, it is saved once', async (_, lostAttempts) => {
  const session = createSessionMemory();
  const saved: string[] = [];
  const sendFromNewForm = (isLost = false) =>
    createDuplicateGuard(session).sendOnce('machine', 'a', {
      async send() {
        if (isLost) throw new Error('No answer');
        saved.push('a');
      },
      async isAlreadySaved() {
        await delay();
        return saved.length > 0;
      },
      async readExistingIds() {
        await delay();
        return [];
      },
      ...noResponse,
    });
  for (let count = 0; count < lostAttempts; count += 1) await sendFromNewForm(true).catch(() => {});
  await Promise.all([sendFromNewForm(), sendFromNewForm(), sendFromNewForm()]);
  expect(saved).toEqual(['a']);
});

test('a record from before the first attempt is never mistaken for it, not even by a reopened form', async () => {
  const session = createSessionMemory();
  const records = ['old'];
  const sendFromNewForm = (outcome: 'lost' | 'answerLost') =>
    createDuplicateGuard(session).sendOnce('machine', 'a', {
      async send() {
        if (outcome === 'answerLost') records.push('new');
        throw new Error('No answer');
      },
      isAlreadySaved: async ({ existingIds }) => records.some((id) => !existingIds.includes(id)),
      readExistingIds: async () => [...records],
      ...noResponse,
    });
  await expect(sendFromNewForm('lost')).rejects.toThrow();
  await expect(sendFromNewForm('lost')).rejects.toThrow();
  await expect(sendFromNewForm('answerLost')).rejects.toThrow();
  await sendFromNewForm('answerLost');
  expect(records).toEqual(['old', 'new']);
});

test.each([
  ['question', 'lost', ['answered'], 'ba'],
  ['question after a lost one', 'lost', ['lost', 'answered'], 'ba'],
  ['question whose response gets lost', 'lost', ['answerLost'], 'ba'],
  ['repeated question', 'lost', ['answerLost', 'answered'], 'ba'],
  ['question', 'answerLost', ['answered'], 'ab'],
] as const)(
  'a %s to another vendor isn’t taken for an earlier one (%s)',
  async (_, firstOutcome, outcomes, asked) => {
    const session = createSessionMemory();
    const records: string[] = [];
    const askVendorFromNewForm = async (vendor: string, outcome: Outcome) => {
      const guard = createDuplicateGuard(session);
      await guard.sendOnce('question', vendor, {
        async send() {
          if (outcome !== 'lost') records.push(`${vendor} ${records.length}`);
          if (outcome !== 'answered') throw new Error('No answer');
        },
        // The records don't say which vendor was asked.
        isAlreadySaved: async ({ existingIds }) => records.some((id) => !existingIds.includes(id)),
        readExistingIds: async () => [...records],
        ...noResponse,
      });
      guard.finish();
    };
    await expect(askVendorFromNewForm('a', firstOutcome)).rejects.toThrow();
    for (const outcome of outcomes) await askVendorFromNewForm('b', outcome).catch(() => {});
    await askVendorFromNewForm('a', 'answerLost').catch(() => askVendorFromNewForm('a', 'answered'));
    expect(records.map((id) => id[0]).join('')).toBe(asked);
  },
);

test('if the existing records can’t be read, nothing is sent, and the next attempt reads them again', async () => {
  const guard = createDuplicateGuard();
  const send = jest.fn(async () => 'saved');
  const isAlreadySaved = jest.fn(async () => true);
  const readExistingIds = jest.fn(async () => ['old']).mockRejectedValueOnce(new Error('No answer'));
  const attempt = { send, isAlreadySaved, readExistingIds, ...noResponse };
  await expect(guard.sendOnce('machine', 'a', attempt)).rejects.toThrow();
  expect(send).not.toHaveBeenCalled();
  await guard.sendOnce('machine', 'a', attempt);
  expect(send).toHaveBeenCalledTimes(1);
  expect(isAlreadySaved).not.toHaveBeenCalled();
});

test('if a form waits for an attempt that is never sent, it doesn’t mistake an older record for that attempt', async () => {
  const session = createSessionMemory();
  const send = jest.fn(async () => 'saved');
  const readExistingIds = jest.fn(async () => ['old']).mockRejectedValueOnce(new Error('No answer'));
  const sendFromNewForm = () =>
    createDuplicateGuard(session).sendOnce('machine', 'a', {
      send,
      isAlreadySaved: async ({ existingIds }) => !existingIds.includes('old'),
      readExistingIds,
      ...noResponse,
    });
  const [first, second] = await Promise.allSettled([sendFromNewForm(), sendFromNewForm()]);
  expect([first.status, second.status]).toEqual(['rejected', 'fulfilled']);
  expect(send).toHaveBeenCalledTimes(1);
});

test('the time of an attempt follows the service’s clock, even if the phone’s clock is wrong', async () => {
  const setServiceClock = (lead: number) =>
    learnServiceTime(new Response(null, { headers: { Date: new Date(Date.now() + lead).toUTCString() } }));
  for (const lead of [-10 * minute, 10 * minute]) {
    setServiceClock(lead);
    const guard = createDuplicateGuard();
    const isAlreadySaved = jest.fn(async (_attempt: AttemptStart) => true);
    const attempt = {
      send: () => Promise.reject(new Error('No answer')),
      isAlreadySaved,
      ...noResponse,
    };
    await expect(guard.sendOnce('note', 'a', attempt)).rejects.toThrow();
    await guard.sendOnce('note', 'a', attempt);
    const since = isAlreadySaved.mock.lastCall![0].since.getTime();
    expect(Math.abs(Date.now() + lead - since)).toBeLessThan(2 * minute);
    // The clocks of the service’s own machines may differ by a few seconds.
    expect(Date.now() + lead - since).toBeGreaterThan(minute / 6);
  }
  setServiceClock(0);
});
