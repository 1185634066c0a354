import { timeLimits } from '#/api/timeLimits';
import { setServiceClock } from '#/testing/setServiceClock';
import { createDuplicateGuard, EarlierAttemptSaved, type SentAttempt } from './duplicateGuard';

class Refusal extends Error {}
class GatewayTimeout extends Error {}
class Unreadable extends Error {}
/** There is no response, but the connection works again at once. */
class BriefFailure extends Error {}

/** All other errors mean that there was no response. */
const errors = {
  isRefusal: (error: unknown) => error instanceof Refusal,
  isGatewayTimeout: (error: unknown) => error instanceof GatewayTimeout,
  onUnreadable(error: unknown): undefined {
    if (!(error instanceof Unreadable)) throw error;
  },
};

let isOffline = false;

/** Creates a guard on a bad connection: after a request without a response, it is broken until the next attempt. */
function createGuard(session?: object) {
  const guard = createDuplicateGuard(session);
  const sendOnce: typeof guard.sendOnce = (mutation, value, { send, isAlreadySaved, ...options }) => {
    isOffline = false;
    return guard.sendOnce(mutation, value, {
      ...options,
      async send() {
        try {
          return await send();
        } catch (error) {
          isOffline = !(error instanceof BriefFailure || error instanceof Refusal);
          throw error;
        }
      },
      async isAlreadySaved(sent) {
        if (isOffline) throw new Error('No answer');
        return isAlreadySaved(sent);
      },
    });
  };
  return { ...guard, sendOnce };
}

/** The seconds until an attempt ends, whether it is saved by then, and its error. */
const outcomes = {
  answered: [0, true, undefined],
  late: [0.02, true, undefined],
  lost: [0, false, Error],
  answerLost: [0, true, Error],
  lostBriefly: [0, false, BriefFailure],
  answerLostBriefly: [0, true, BriefFailure],
  lateAnswerLost: [0.02, true, BriefFailure],
  connectionBroken: [4, false, Error],
  refused: [0, false, Refusal],
  /** The lost attempt reaches the service at the same moment, so this one is refused. */
  overtaken: [0, false, Refusal],
  timedOut: [4, false, GatewayTimeout],
  /** The service saves the record five seconds after the gateway has given up. */
  savedLate: [4, false, GatewayTimeout],
  /** The service is down, so the gateway gives up soon. */
  down: [1, false, GatewayTimeout],
} as const;

type Outcome = keyof typeof outcomes;

type Kind = { isSingle?: boolean; readExistingIds?(): Promise<string[]> };

/** There can be only one such record. */
const single: Kind = { isSingle: true };
/** Such records may look the same, so the guard reads the existing ones first. */
const similar: Kind = { readExistingIds: async () => [] };

const pause = (seconds: number) => new Promise((resolve) => setTimeout(resolve, 1000 * seconds));

/** A service that saves what it receives. Its responses can get lost. */
function createTestService() {
  const saved: string[] = [];
  const times: number[] = [];
  const session = {};
  let guard = createGuard(session);
  let lostContent = '';
  let canBeAsked = true;
  let askedCount = 0;
  const save = (content: string) => {
    saved.push(content);
    times.push(Date.now());
  };
  return {
    saved,
    save,
    getAskedCount: () => askedCount,
    wasSent: (content: string) => guard.wasSent('note', content),
    setConnected: (isConnected: boolean) => {
      canBeAsked = isConnected;
    },
    getFinish: () => guard.finish,
    succeed: () => guard.finish(),
    openAnotherScreen: () => {
      guard = createGuard(session);
    },
    /** Sends a change with a single step, or the first step of a longer one. */
    send(content: string, outcome?: Outcome, kind?: Kind) {
      guard.begin();
      return this.sendNext(content, outcome, kind);
    },
    sendNext(content: string, outcome: Outcome = 'answered', kind: Kind = {}) {
      const [seconds, isSaved, Failure] = outcomes[outcome];
      return guard.sendOnce('note', content, {
        async send() {
          if (seconds) await pause(seconds);
          if (isSaved) save(content);
          if (outcome === 'lost') lostContent = content;
          if (outcome === 'overtaken') save(lostContent);
          if (outcome === 'savedLate') setTimeout(() => save(content), 5000);
          if (Failure) throw new Failure('No response');
          return content;
        },
        async isAlreadySaved({ since }) {
          askedCount += 1;
          if (!canBeAsked) throw new Error('No answer');
          return saved.some((one, index) => one === content && times[index]! >= since.getTime());
        },
        ...kind,
        ...errors,
      });
    },
  };
}

const minute = 60_000;
const hour = 60 * minute;

/** Most tests don't wait for the connection after a failure. */
beforeEach(() => void jest.replaceProperty(timeLimits, 'question', 0));
afterEach(() => void jest.useRealTimers());

test('after a lost response, the guard asks the service before it sends the same again', async () => {
  const service = createTestService();
  await expect(service.send('a', 'answerLost', single)).rejects.toThrow();
  await service.send('a', 'answered', single);
  service.succeed();
  await expect(service.send('b', 'lost', single)).rejects.toThrow();
  await service.send('b', 'answered', single);
  expect(service.saved).toEqual(['a', 'b']);
  expect(service.getAskedCount()).toBe(2);
});

test('if only the response got lost, the change goes on as after a response', async () => {
  const service = createTestService();
  await service.send('a', 'answerLostBriefly');
  service.succeed();
  await service.send('a');
  expect(service.saved).toEqual(['a', 'a']);
});

test('if the request got lost or was refused, the change fails, even if a colleague has saved the same', async () => {
  const service = createTestService();
  await expect(service.send('a', 'lostBriefly')).rejects.toThrow(BriefFailure);
  service.save('b');
  await expect(service.send('b', 'refused')).rejects.toThrow(Refusal);
  expect(service.getAskedCount()).toBe(1);
});

const yes = async () => true;
const no = async () => false;
const offline = () => Promise.reject(new Error('Offline'));
const unreadable = () => Promise.reject(new Unreadable());

/** `early` is the service's answer in the first two seconds, and `late` the one after that. */
test.each<[string, number, string, early: typeof yes, late: typeof yes, Failure?: typeof GatewayTimeout]>([
  ['the connection returns after two seconds', 2, 'saved', offline, yes],
  ['the connection doesn’t return', 5, 'No response', offline, offline],
  ['the service doesn’t answer the question', 5, 'No response', offline, () => new Promise(() => {})],
  ['the service saves the change two seconds later', 2, 'saved', no, yes],
  ['the request itself got lost', 3, 'No response', no, no],
  ['the service can’t read the records', 0, 'No response', unreadable, yes],
  ['a gateway has given up', 0, 'No response', no, yes, GatewayTimeout],
])(
  'after a lost response, the user reads the result in time if %s',
  async (_, seconds, result, early, late, Failure = Error) => {
    jest.useFakeTimers();
    jest.replaceProperty(timeLimits, 'question', 5000);
    jest.replaceProperty(timeLimits, 'saving', 3000);
    const start = Date.now();
    const attempt = createDuplicateGuard().sendOnce('note', 'a', {
      send: () => Promise.reject(new Failure('No response')),
      isAlreadySaved: () => (Date.now() - start < 2000 ? early() : late()),
      ...errors,
    });
    const ended = attempt
      .then(
        () => 'saved',
        ({ message }) => message,
      )
      .then((result) => [(Date.now() - start) / 1000, result]);
    await jest.advanceTimersByTimeAsync(minute);
    expect(await ended).toEqual([seconds, result]);
  },
);

test('if the phone has no connection until the user returns to the app, the change still goes on', async () => {
  jest.useFakeTimers();
  let isAway = true;
  let comeBack = () => {};
  const userReturns = new Promise<void>((resolve) => {
    comeBack = resolve;
  });
  const attempt = createDuplicateGuard().sendOnce('note', 'a', {
    send: () => Promise.reject(new Error('No response')),
    isAlreadySaved: () => (isAway ? offline() : yes()),
    getReturn: () => (isAway ? userReturns : undefined),
    ...errors,
  });
  await jest.advanceTimersByTimeAsync(minute);
  isAway = false;
  comeBack();
  expect(await attempt).toBeUndefined();
});

test('if the service can’t say whether an attempt was saved, nothing is sent, and the next attempt asks again', async () => {
  const service = createTestService();
  await expect(service.send('a', 'answerLost')).rejects.toThrow('No response');
  service.setConnected(false);
  await expect(service.send('a')).rejects.toThrow();
  service.setConnected(true);
  await service.send('a');
  expect(service.saved).toEqual(['a']);
});

test.each<[number, string, Outcome, string, Kind, isReopened: boolean, saved: string]>([
  [10, 'the user repeats an attempt that is saved late', 'savedLate', 'a', {}, false, 'a'],
  [10, 'the user repeats an attempt that was lost', 'timedOut', 'a', {}, false, 'a'],
  [
    10,
    'the user changes the text of a single record that is saved late',
    'savedLate',
    'b',
    single,
    false,
    'a',
  ],
  [0, 'the user sends another record', 'timedOut', 'b', {}, false, 'b'],
  [0, 'the user sends another single record from another form', 'timedOut', 'b', single, true, 'b'],
  [0, 'the service was down', 'down', 'a', {}, false, 'a'],
  [0, 'the connection broke', 'connectionBroken', 'a', {}, false, 'a'],
])(
  'after a failure, the next attempt waits for %d seconds if %s',
  async (seconds, _, outcome, content, kind, isReopened, saved) => {
    jest.useFakeTimers();
    const service = createTestService();
    const first = service.send('a', outcome, kind).catch(() => {});
    await jest.advanceTimersByTimeAsync(4000);
    await first;
    if (isReopened) service.openAnotherScreen();
    const pressedAt = Date.now();
    const getSeconds = () => (Date.now() - pressedAt) / 1000;
    const waited = service.send(content, 'answered', kind).then(getSeconds, getSeconds);
    await jest.advanceTimersByTimeAsync(minute);
    expect(await waited).toBe(seconds);
    expect(service.saved).toEqual([saved]);
  },
);

test('a refusal counts as a success only if an earlier attempt got no response and was saved', async () => {
  const service = createTestService();
  await service.send('a');
  service.succeed();
  service.openAnotherScreen();
  await expect(service.send('a', 'refused')).rejects.toThrow(Refusal);
  // A colleague is faster.
  service.save('a');
  await expect(service.send('a', 'refused')).rejects.toThrow(Refusal);

  await expect(service.send('b', 'lost')).rejects.toThrow();
  await service.send('b', 'overtaken');
  expect(service.saved).toEqual(['a', 'a', 'b']);
});

test('after a refusal, the guard still asks about the attempt before it', async () => {
  const service = createTestService();
  await expect(service.send('a', 'lost')).rejects.toThrow();
  await expect(service.send('a', 'refused')).rejects.toThrow(Refusal);
  service.save('a');
  await service.send('a');
  expect(service.saved).toEqual(['a']);
});

test('a reopened form sends nothing twice, but can send the same again after a success or an hour', async () => {
  jest.useFakeTimers();
  const service = createTestService();
  await expect(service.send('a', 'answerLost')).rejects.toThrow();
  service.openAnotherScreen();
  await service.send('a');
  expect(service.saved).toEqual(['a']);

  service.succeed();
  service.openAnotherScreen();
  await service.send('a');
  expect(service.saved).toEqual(['a', 'a']);

  await expect(service.send('b', 'answerLost')).rejects.toThrow();
  jest.advanceTimersByTime(hour);
  service.openAnotherScreen();
  await service.send('b');
  expect(service.saved).toEqual(['a', 'a', 'b', 'b']);
});

test.each([
  [
    'a lost response is remembered for ten minutes after the latest attempt',
    [['a', 'lost'], 8.5, 'reopen', ['a', 'answerLost'], 9, 'reopen', ['a']],
    'a',
  ],
  [
    'this also holds if the latest attempt couldn’t ask the service',
    [['a', 'answerLost'], 8.5, 'reopen', 'disconnect', ['a'], 'connect', 2, 'reopen', ['a']],
    'a',
  ],
  [
    'after more than ten minutes, a reopened form can send the same again',
    [['a', 'answerLost'], 11, 'reopen', ['a']],
    'aa',
  ],
  [
    'a lost response is remembered while other changes succeed',
    [['a', 'answerLost'], 'reopen', ['b'], 'succeed', 'reopen', ['a']],
    'ab',
  ],
  [
    'more than ten minutes after something else has succeeded, the same form can send the same again',
    [['a', 'answerLost'], ['b'], 'succeed', 11, ['a']],
    'aba',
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
  [
    'if a later step fails, the accepted one isn’t sent again, even after another content',
    [['a'], ['a'], ['b'], ['a']],
    'ab',
  ],
] as const)('%s', async (_, events, saved) => {
  jest.useFakeTimers();
  const service = createTestService();
  for (const event of events) {
    if (event === 'reopen') service.openAnotherScreen();
    else if (event === 'succeed') service.succeed();
    else if (event === 'connect' || event === 'disconnect') service.setConnected(event === 'connect');
    // Minutes pass.
    else if (typeof event === 'number') jest.advanceTimersByTime(event * minute);
    else await service.send(event[0], event[1]).catch(() => {});
  }
  expect(service.saved.join('')).toBe(saved);
});

test.each([
  ['', {}],
  [', even if the records may look the same', similar],
])('a lost response is remembered while the same form sends something else%s', async (_, kind) => {
  const service = createTestService();
  await expect(service.send('a', 'answerLost', kind)).rejects.toThrow();
  await service.send('b', 'answered', kind);
  service.succeed();
  await service.send('a', 'answered', kind);
  expect(service.saved).toEqual(['a', 'b']);
});

test('until a change has succeeded, the guard knows what was sent, also in a reopened form', async () => {
  const service = createTestService();
  await expect(service.send('a', 'answerLost')).rejects.toThrow();
  service.openAnotherScreen();
  expect([service.wasSent('a'), service.wasSent('b')]).toEqual([true, false]);
  await service.send('a');
  service.succeed();
  expect(service.wasSent('a')).toBe(false);
});

test('a form recognises its own attempt even after an hour, and even if another form made the first one', async () => {
  jest.useFakeTimers();
  const service = createTestService();
  await expect(service.send('a', 'lost')).rejects.toThrow();
  service.openAnotherScreen();
  await expect(service.send('a', 'answerLost')).rejects.toThrow();
  jest.advanceTimersByTime(hour);
  await service.send('a');
  expect(service.saved).toEqual(['a']);
});

test.each([
  ['', false],
  [', also in reopened forms', true],
])(
  'if the same record was saved a moment ago, a second one that got lost is sent again%s',
  async (_, isReopened) => {
    jest.useFakeTimers();
    const service = createTestService();
    for (const note of ['a', 'b']) {
      await service.send(note);
      service.succeed();
      jest.advanceTimersByTime(5000);
    }
    if (isReopened) service.openAnotherScreen();
    await expect(service.send('a', 'lost')).rejects.toThrow();
    if (isReopened) service.openAnotherScreen();
    await service.send('a');
    expect(service.saved).toEqual(['a', 'b', 'a']);
  },
);

test.each([
  ['succeeds', 'late'],
  ['loses its response', 'lateAnswerLost'],
] as const)(
  'a reopened form doesn’t send the same while the first form’s request is running, which then %s',
  async (_, outcome) => {
    const service = createTestService();
    // On phones, the change may have succeeded before the reopened form continues.
    void service.send('a', outcome).then(service.getFinish(), () => {});
    service.openAnotherScreen();
    await service.send('a');
    expect(service.saved).toEqual(['a']);
  },
);

test('if a reopened form repeats a change while the last step is running, no step is sent again', async () => {
  const service = createTestService();
  await service.send('first step');
  const lastStep = service.sendNext('last step', 'late').then(service.getFinish());
  service.openAnotherScreen();
  await service.send('first step');
  await lastStep;
  await service.sendNext('last step');
  expect(service.saved).toEqual(['first step', 'last step']);
});

test('if only the response to the last step gets lost, the change succeeds, even if a reopened form has succeeded with the first step in the meantime', async () => {
  const service = createTestService();
  await service.send('first step');
  const lastStep = service.sendNext('last step', 'lateAnswerLost');
  service.openAnotherScreen();
  await service.send('first step');
  service.succeed();
  await lastStep;
  expect(service.saved).toEqual(['first step', 'last step']);
});

test('if there can be only one record and an earlier attempt was saved, other content isn’t sent', async () => {
  const service = createTestService();
  await expect(service.send('a', 'answerLost', single)).rejects.toThrow();
  await expect(service.send('b', 'answered', single)).rejects.toThrow(EarlierAttemptSaved);
  await service.send('a', 'answered', single);
  expect(service.saved).toEqual(['a']);

  const other = createTestService();
  await expect(other.send('a', 'lost', single)).rejects.toThrow();
  await other.send('b', 'answered', single);
  expect(other.saved).toEqual(['b']);

  const late = createTestService();
  await expect(late.send('a', 'lost', single)).rejects.toThrow();
  await expect(late.send('b', 'overtaken', single)).rejects.toThrow(EarlierAttemptSaved);
  expect(late.saved).toEqual(['a']);
});

test('after the user has read that an earlier attempt was saved, all contents can be sent again', async () => {
  const service = createTestService();
  await expect(service.send('a', 'answerLost', single)).rejects.toThrow();
  await expect(service.send('b', 'answered', single)).rejects.toThrow(EarlierAttemptSaved);
  service.succeed();
  await service.send('a', 'answered', single);
  expect(service.saved).toEqual(['a', 'a']);
});

test('if a later step fails, the accepted step is sent neither with other content nor from a reopened form', async () => {
  const service = createTestService();
  await service.send('a', 'answered', single);
  await expect(service.send('b', 'answered', single)).rejects.toThrow(EarlierAttemptSaved);
  service.openAnotherScreen();
  await service.send('a', 'answered', single);
  expect(service.saved).toEqual(['a']);
});

test.each<[string, Kind, 'succeed' | 'openAnotherScreen' | undefined]>([
  ['after the change has succeeded, even if there can be only one record', single, 'succeed'],
  ['from a reopened form, even if there can be only one record', single, 'openAnotherScreen'],
  [
    'from a reopened form, even if the records may look the same',
    { ...single, ...similar },
    'openAnotherScreen',
  ],
  ['if there can be several records', similar, undefined],
])('after a lost response, other content can be sent %s', async (_, kind, goOn) => {
  const service = createTestService();
  await expect(service.send('a', 'answerLost', kind)).rejects.toThrow();
  if (goOn) service[goOn]();
  await service.send('b', 'answered', kind);
  expect(service.saved).toEqual(['a', 'b']);
});

test.each([
  ['the guard asks with the check of the attempt, because only that knows the name of an upload', 'file', 1],
  ['a step isn’t taken for another mutation with the same content', 'photo', 2],
])('%s', async (_, secondMutation, sentCount) => {
  const guard = createGuard();
  const send = jest.fn(() => Promise.reject(new Error('No answer')));
  const attempt = (wasSaved: boolean) => ({ send, isAlreadySaved: async () => wasSaved, ...errors });
  await expect(guard.sendOnce('file', 'a', attempt(true))).rejects.toThrow();
  await guard.sendOnce(secondMutation, 'a', attempt(false)).catch(() => {});
  expect(send).toHaveBeenCalledTimes(sentCount);
});

test.each([
  ['for the first time', 0],
  ['after a lost response', 1],
  ['while another request gets lost', 0, true],
])(
  'if two forms send the same at once %s, it is saved once',
  async (_, lostAttempts, isFirstLost = false) => {
    const session = {};
    const saved: string[] = [];
    const sendFromNewForm = (isLost = false) =>
      createGuard(session).sendOnce('machine', 'a', {
        async send() {
          await pause(0.01);
          if (isLost) throw new BriefFailure();
          saved.push('a');
        },
        async isAlreadySaved() {
          await pause(0.01);
          return saved.length > 0;
        },
        async readExistingIds() {
          await pause(0.01);
          return [];
        },
        ...errors,
      });
    for (let count = 0; count < lostAttempts; count += 1) await sendFromNewForm(true).catch(() => {});
    await Promise.allSettled([sendFromNewForm(isFirstLost), sendFromNewForm(), sendFromNewForm()]);
    expect(saved).toEqual(['a']);
  },
);

test('a record from before the first attempt is never mistaken for it, not even by a reopened form', async () => {
  const session = {};
  const records = ['old'];
  const readExistingIds = jest.fn(async () => [...records]);
  const sendFromNewForm = (outcome: 'lost' | 'answerLost') =>
    createGuard(session).sendOnce('machine', 'a', {
      async send() {
        if (outcome === 'answerLost') records.push('new');
        throw new Error('No answer');
      },
      isAlreadySaved: async ({ existingIds = [] }) => records.some((id) => !existingIds.includes(id)),
      readExistingIds,
      ...errors,
    });
  await expect(sendFromNewForm('lost')).rejects.toThrow();
  await expect(sendFromNewForm('lost')).rejects.toThrow();
  await expect(sendFromNewForm('answerLost')).rejects.toThrow();
  await sendFromNewForm('answerLost');
  expect(records).toEqual(['old', 'new']);
  // Further attempts don't wait for this list again.
  expect(readExistingIds).toHaveBeenCalledTimes(1);
});

type FirstQuestion = 'lost' | 'lost slowly' | 'saved';

test.each<[FirstQuestion, Outcome[], string]>([
  ['lost', ['answered'], 'ba'],
  ['lost', ['lost', 'answered'], 'ba'],
  ['lost', ['answerLost'], 'ba'],
  ['lost', ['answerLost', 'answered'], 'ba'],
  ['lost slowly', ['answered'], 'ba'],
  ['saved', ['answered'], 'ab'],
])(
  'if a question is %s and gets no response, a later one to another vendor isn’t taken for it (%s)',
  async (first, outcomes, asked) => {
    const session = {};
    const records: string[] = [];
    const save = (vendor: string) => records.push(`${vendor} ${records.length}`);
    const askFromNewForm = async (vendor: string, send: () => Promise<unknown>) => {
      const guard = createGuard(session);
      await guard.sendOnce('question', vendor, {
        send,
        // The records don't say which vendor was asked.
        isAlreadySaved: async ({ existingIds = [] }) => records.some((id) => !existingIds.includes(id)),
        readExistingIds: async () => [...records],
        ...errors,
      });
      guard.finish();
    };
    const noAnswer = () => Promise.reject(new Error('No answer'));

    const firstQuestion = askFromNewForm('a', async () => {
      if (first === 'saved') save('a');
      if (first !== 'lost slowly') return noAnswer();
      await pause(0.01);
      throw new BriefFailure();
    }).catch(() => {});
    if (first !== 'lost slowly') await firstQuestion;
    for (const outcome of outcomes) {
      const question = askFromNewForm('b', async () => {
        if (outcome !== 'lost') save('b');
        if (outcome !== 'answered') return noAnswer();
      });
      await question.catch(() => {});
    }
    await firstQuestion;

    await askFromNewForm('a', async () => save('a'));
    expect(records.map((id) => id[0]).join('')).toBe(asked);
  },
);

test('if the service can’t read an earlier attempt, other content is sent, but not the same', async () => {
  const guard = createGuard();
  const send = jest.fn(async () => 'saved').mockRejectedValueOnce(new Error('No answer'));
  const read = () => Promise.reject(new Unreadable());
  const attempt = { send, isAlreadySaved: read, readExistingIds: read, ...errors };
  await expect(guard.sendOnce('file', 'a', attempt)).rejects.toThrow('No answer');
  await expect(guard.sendOnce('file', 'a', attempt)).rejects.toThrow(Unreadable);
  await guard.sendOnce('file', 'b', attempt);
  expect(send).toHaveBeenCalledTimes(2);
});

test('without a response about the existing records, nothing is sent, and the next attempt reads them again', async () => {
  const guard = createGuard();
  const send = jest.fn(async () => 'saved');
  const isAlreadySaved = jest.fn(async () => true);
  const readExistingIds = jest.fn(async () => ['old']).mockRejectedValueOnce(new Error('No answer'));
  const attempt = { send, isAlreadySaved, readExistingIds, ...errors };
  await expect(guard.sendOnce('machine', 'a', attempt)).rejects.toThrow();
  expect(send).not.toHaveBeenCalled();
  await guard.sendOnce('machine', 'a', attempt);
  expect(send).toHaveBeenCalledTimes(1);
  expect(isAlreadySaved).not.toHaveBeenCalled();
});

test('if a form waits for an attempt that is never sent, it doesn’t mistake an older record for that attempt', async () => {
  const session = {};
  const send = jest.fn(async () => 'saved');
  const readExistingIds = jest.fn(async () => ['old']).mockRejectedValueOnce(new Error('No answer'));
  const sendFromNewForm = () =>
    createGuard(session).sendOnce('machine', 'a', {
      send,
      isAlreadySaved: async ({ existingIds = [] }) => !existingIds.includes('old'),
      readExistingIds,
      ...errors,
    });
  const [first, second] = await Promise.allSettled([sendFromNewForm(), sendFromNewForm()]);
  expect([first.status, second.status]).toEqual(['rejected', 'fulfilled']);
  expect(send).toHaveBeenCalledTimes(1);
});

test('the time of an attempt follows the service’s clock, even if the phone’s clock is wrong', async () => {
  for (const lead of [-10 * minute, 10 * minute]) {
    setServiceClock(lead);
    const guard = createGuard();
    const isAlreadySaved = jest.fn(async (_attempt: SentAttempt) => true);
    const attempt = {
      send: () => Promise.reject(new Error('No answer')),
      isAlreadySaved,
      ...errors,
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
