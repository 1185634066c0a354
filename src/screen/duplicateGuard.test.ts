import { learnServiceTime } from '#/api/serviceTime';
import {
  type AttemptStart,
  createDuplicateGuard,
  createSessionMemory,
  EarlierAttemptSaved,
} from './duplicateGuard';

class Refusal extends Error {}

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
    breakOff: () => {
      canBeAsked = false;
    },
    openAttempts: session.openAttempts,
    succeed: () => guard.finish(),
    openAnotherScreen: () => {
      guard = createDuplicateGuard(session);
    },
    send(
      content: string,
      outcome: 'answered' | 'late' | 'answerLost' | 'lost' | 'refused' | 'overtaken' = 'answered',
      isSingle = false,
    ) {
      return guard.sendOnce('note', content, {
        async send() {
          if (outcome === 'refused') throw new Refusal();
          if (outcome === 'late') await new Promise((resolve) => setTimeout(resolve, 20));
          if (outcome !== 'lost') heldSince[held.push(content) - 1] = Date.now();
          // An earlier attempt reaches the service only now.
          if (outcome === 'overtaken') throw new Refusal();
          if (outcome === 'lost' || outcome === 'answerLost') throw new Error('No answer');
          return content;
        },
        async isAlreadySaved({ since }) {
          askedCount += 1;
          if (!canBeAsked) throw new Error('No answer');
          return held.some((one, index) => one === content && heldSince[index]! >= since.getTime());
        },
        isRefusal: (error) => error instanceof Refusal,
        isSingle,
      });
    },
  };
}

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

test('if the service can’t say whether an attempt was saved, nothing is sent', async () => {
  const peer = createPeer();
  await expect(peer.send('a', 'answerLost')).rejects.toThrow();
  peer.breakOff();
  await expect(peer.send('a')).rejects.toThrow();
  expect(peer.held).toEqual(['a']);
});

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
  await peer.send('a');
  await expect(peer.send('b', 'refused')).rejects.toThrow();
  await peer.send('a');
  expect(peer.held).toEqual(['a']);

  await expect(peer.send('b', 'answerLost')).rejects.toThrow();
  await peer.send('a');
  expect(peer.held).toEqual(['a', 'b', 'a']);
});

test('a reopened form sends nothing twice, but can send the same again after a success or an hour', async () => {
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
  const [attempt] = peer.openAttempts;
  attempt!.since.setHours(attempt!.since.getHours() - 1);
  peer.openAnotherScreen();
  await peer.send('b');
  expect(peer.held).toEqual(['a', 'a', 'b', 'b']);
});

test('a form recognises its own attempt even after an hour, and even if another form made the first one', async () => {
  const peer = createPeer();
  await expect(peer.send('a', 'lost')).rejects.toThrow();
  peer.openAnotherScreen();
  await expect(peer.send('a', 'answerLost')).rejects.toThrow();
  const [attempt] = peer.openAttempts;
  attempt!.since.setHours(attempt!.since.getHours() - 1);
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

test('if the first form’s request is still running, a reopened form doesn’t send the same', async () => {
  const peer = createPeer();
  const first = peer.send('a', 'late');
  await new Promise((resolve) => setTimeout(resolve));
  peer.openAnotherScreen();
  await Promise.all([first, peer.send('a')]);
  expect(peer.held).toEqual(['a']);
});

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

test('a reopened form also calls the first form’s check, because that may recognise more than its own', async () => {
  const session = createSessionMemory();
  const send = jest.fn(() => Promise.reject(new Error('No answer')));
  const make = (isAlreadySaved: boolean) =>
    createDuplicateGuard(session).sendOnce('machine', 'a', {
      send,
      isAlreadySaved: async () => isAlreadySaved,
      isRefusal: () => false,
    });
  await expect(make(true)).rejects.toThrow();
  await make(false);
  expect(send).toHaveBeenCalledTimes(1);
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
      isRefusal: () => false,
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
      isRefusal: () => false,
    });
  await expect(sendFromNewForm('lost')).rejects.toThrow();
  await expect(sendFromNewForm('answerLost')).rejects.toThrow();
  await sendFromNewForm('answerLost');
  expect(records).toEqual(['old', 'new']);
});

test.each([
  ['at once', []],
  ['after a lost attempt', ['lost']],
] as const)(
  'a record that another form has created %s isn’t taken for that of an attempt that got lost',
  async (_, lostAttempts) => {
    const session = createSessionMemory();
    const records: string[] = [];
    const askVendorFromNewForm = async (vendor: string, outcome?: 'lost' | 'answerLost') => {
      const guard = createDuplicateGuard(session);
      await guard.sendOnce('question', vendor, {
        async send() {
          if (outcome !== 'lost') records.push(`question ${records.length} to ${vendor}`);
          if (outcome) throw new Error('No answer');
        },
        // The records don't say which vendor was asked.
        isAlreadySaved: async ({ existingIds }) => records.some((id) => !existingIds.includes(id)),
        readExistingIds: async () => [...records],
        isRefusal: () => false,
      });
      guard.finish();
    };
    await expect(askVendorFromNewForm('a', 'lost')).rejects.toThrow();
    for (const outcome of lostAttempts) await expect(askVendorFromNewForm('b', outcome)).rejects.toThrow();
    await askVendorFromNewForm('b');
    await delay();
    await expect(askVendorFromNewForm('a', 'answerLost')).rejects.toThrow();
    await askVendorFromNewForm('a');
    expect(records).toEqual(['question 0 to b', 'question 1 to a']);
  },
);

test('if the existing records can’t be read, nothing is sent, and the next attempt reads them again', async () => {
  const guard = createDuplicateGuard();
  const send = jest.fn(async () => 'saved');
  const isAlreadySaved = jest.fn(async () => true);
  const readExistingIds = jest.fn(async () => ['old']).mockRejectedValueOnce(new Error('No answer'));
  const attempt = { send, isAlreadySaved, readExistingIds, isRefusal: () => false };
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
      isRefusal: () => false,
    });
  const [first, second] = await Promise.allSettled([sendFromNewForm(), sendFromNewForm()]);
  expect([first.status, second.status]).toEqual(['rejected', 'fulfilled']);
  expect(send).toHaveBeenCalledTimes(1);
});

test('the time of an attempt follows the service’s clock, even if the phone’s clock is wrong', async () => {
  const minute = 60_000;
  const setServiceClock = (lead: number) =>
    learnServiceTime(new Response(null, { headers: { Date: new Date(Date.now() + lead).toUTCString() } }));
  for (const lead of [-10 * minute, 10 * minute]) {
    setServiceClock(lead);
    const guard = createDuplicateGuard();
    const isAlreadySaved = jest.fn(async (_attempt: AttemptStart) => true);
    const attempt = {
      send: () => Promise.reject(new Error('No answer')),
      isAlreadySaved,
      isRefusal: () => false,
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
