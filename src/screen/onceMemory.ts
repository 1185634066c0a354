import { getServiceTime } from '#/api/serviceTime';

/** An earlier attempt got through after all, and this one is at the same thing with other content. */
export class MadeOtherwise extends Error {}

type Attempt<Answer> = {
  send(): Promise<Answer>;
  isThere(since: Date): Promise<boolean>;
  isRefusal(error: unknown): boolean;
  isSingle?: boolean;
};

type OpenAttempt = {
  step: unknown;
  content: string;
  /** The memory of the form that it was sent from. */
  owner: object;
  firstSentAt: Date;
  isThere(since: Date): Promise<boolean>;
  /** Settles once it is on its way no longer. */
  ending?: Promise<unknown>;
};

/** Those that have got no answer so far, from whichever screen. */
export type OpenAttempts = Set<OpenAttempt>;

const openAttemptsOfSessions = new WeakMap<object, OpenAttempts>();

/** Those of a session: who leaves a screen before the answer, and opens it again, may repeat them. */
export function getOpenAttempts(session: object): OpenAttempts {
  const openAttempts = openAttemptsOfSessions.get(session) ?? new Set();
  openAttemptsOfSessions.set(session, openAttempts);
  return openAttempts;
}

/** Who opens a screen anew and sends the same later than that means it once more. */
const repetitionLimit = 10 * 60_000;

/** What the service's clock shows is known to a few seconds at best. */
const clockTolerance = 60_000;

/**
 * What has become of the steps of a change that is tried until it succeeds. Once accepted, a step isn't sent
 * again, unless its content is another now. After an attempt without an answer the service is asked first.
 */
export function createOnceMemory(openAttempts: OpenAttempts = new Set()) {
  const owner = {};
  const accepted = new Map<unknown, { content: string; answer: unknown }>();
  /** By step, what the last change that succeeded has made. The same may be meant once more. */
  const former = new Map<unknown, { content: string; endedAt: number }>();

  const findOpen = (step: unknown): OpenAttempt[] =>
    [...openAttempts].filter(
      (attempt) =>
        attempt.step === step &&
        (attempt.owner === owner || getServiceTime() - attempt.firstSentAt.getTime() < repetitionLimit),
    );

  const wasMade = ({ step, content, firstSentAt, isThere }: OpenAttempt): Promise<boolean> => {
    const sentAt = firstSentAt.getTime();
    const last = former.get(step);
    // Where the last change made the same, that one must not be found in place of this attempt, however soon it came
    // after it. The one was made before `endedAt`, the other after `sentAt`, both by a clock that may be a little off:
    // half-way between them is the farthest from either.
    const since = last?.content === content ? (last.endedAt + sentAt) / 2 : 0;
    return isThere(new Date(Math.max(sentAt - clockTolerance, since)));
  };

  return {
    /** The change has succeeded. The next one begins anew. */
    end(): void {
      for (const attempt of openAttempts) if (attempt.owner === owner) openAttempts.delete(attempt);
      for (const [step, { content }] of accepted) former.set(step, { content, endedAt: getServiceTime() });
      accepted.clear();
    },

    async make<Answer>(
      step: unknown,
      value: unknown,
      { send, isThere, isRefusal, isSingle }: Attempt<Answer>,
    ): Promise<Answer | undefined> {
      const content = JSON.stringify(value);
      const known = accepted.get(step);
      if (known?.content === content) return known.answer as Answer | undefined;

      const open = findOpen(step);
      const first = open.find((attempt) => attempt.content === content);
      const others = open.filter((attempt) => isSingle && attempt.owner === owner && attempt !== first);
      const attempt: OpenAttempt = first ?? {
        step,
        content,
        owner,
        firstSentAt: new Date(getServiceTime()),
        isThere,
      };

      const accept = (answer?: Answer) => {
        openAttempts.delete(attempt);
        accepted.set(step, { content, answer });
        return answer;
      };
      const isMade = async () => {
        if (first && (await wasMade({ ...first, isThere }))) return true;
        // A form that was opened since may take for older what the first one has made.
        if (first && first.owner !== owner && (await wasMade(first))) return true;
        for (const other of others) if (await wasMade(other)) throw new MadeOtherwise();
        return false;
      };
      // From a screen that was left it may still be on its way.
      await first?.ending;
      if (await isMade()) return accept();

      openAttempts.add(attempt);
      try {
        const answer = send();
        attempt.ending = answer.catch(() => {});
        return accept(await answer);
      } catch (error) {
        if (isRefusal(error)) {
          // An earlier attempt may have arrived only after the service was asked.
          if (await isMade()) return accept();
          openAttempts.delete(attempt);
        } else {
          accepted.delete(step);
        }
        throw error;
      }
    },
  };
}

export type OnceMemory = ReturnType<typeof createOnceMemory>;
