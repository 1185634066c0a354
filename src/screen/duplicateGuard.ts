import { getServiceTime } from '#/api/serviceTime';

/**
 * An earlier attempt with other content has reached the service after all. There can be only one such record, so this
 * attempt isn't sent.
 */
export class EarlierAttemptSaved extends Error {}

/** An earlier attempt, with values that tell its record from similar ones. */
export type SentAttempt = {
  /** The record isn't older than this, according to the service's clock. */
  since: Date;
  /** Ids of records that don't come from this attempt. Missing if they weren't read. */
  existingIds?: readonly string[];
  /** Everything that the attempt has sent. */
  variables?: unknown;
};

type Step<Answer> = {
  /**
   * Everything that is sent. Two attempts with the same content may differ here: a file that is uploaded again gets
   * another name in storage.
   */
  variables?: unknown;
  send(): Promise<Answer>;
  /** Asks the service whether it has saved an earlier attempt. */
  isAlreadySaved(attempt: SentAttempt): Promise<boolean>;
  /** Resolves to undefined if the service responds without the records. */
  readExistingIds?(): Promise<readonly string[] | undefined>;
  /** Whether this error proves that nothing was saved. */
  isRefusal(error: unknown): boolean;
  /** Whether a gateway has given up. The service may still be working on the attempt, and save it later. */
  isGatewayTimeout(error: unknown): boolean;
  /** There can be only one such record. If an earlier attempt was saved, no other content is sent. */
  isSingle?: boolean;
};

type OpenAttempt = Pick<Step<unknown>, 'variables' | 'isAlreadySaved' | 'readExistingIds'> & {
  step: unknown;
  content: string;
  /** The guard of the form that made the attempt. */
  owner: object;
  /** All attempts with the same content share these values, because their records can't be told apart. */
  start: Omit<SentAttempt, 'variables'> & {
    /** Attempts that were sent later, by their content. Their records may look the same, and aren't in `existingIds` yet. */
    later: Map<string, OpenAttempt>;
  };
  sentAt: number;
  /** After a gateway's timeout, the service may save the attempt until this time. */
  mayArriveUntil?: number;
  /** Resolves when the attempt has ended: to true if it succeeded. */
  running?: Promise<boolean>;
};

/** All forms of a session share this, because the user may leave a form, open it again and repeat the change. */
type SessionMemory = {
  /** Attempts that are running or got no response, and accepted steps of changes that haven't succeeded yet. */
  openAttempts: Set<OpenAttempt>;
  /**
   * The time at which a change with this content last succeeded. After that, the user may want to make the same change
   * again.
   */
  lastSuccesses: Map<string, number>;
};

export const createSessionMemory = (): SessionMemory => ({
  openAttempts: new Set(),
  lastSuccesses: new Map(),
});

const sessionMemories = new WeakMap<object, SessionMemory>();

export function getSessionMemory(session: object): SessionMemory {
  const memory = sessionMemories.get(session) ?? createSessionMemory();
  sessionMemories.set(session, memory);
  return memory;
}

/** If the user opens a form again and sends the same content later than this, it is a new change. */
const repetitionLimit = 10 * 60_000;

/** The app knows the service's clock only roughly, so a record may seem to be this much older than its attempt. */
const clockTolerance = 60_000;

/** The service may work on an attempt for this long after a gateway has given up. */
const lateArrivalLimit = 10_000;

/**
 * Keeps a change from being saved twice if the user repeats it after a failure. Each form has one guard for each thing
 * that it changes.
 *
 * - An accepted step isn't sent again until the whole change has succeeded, unless its content has changed.
 * - After an attempt without a response, the guard asks the service whether the attempt was saved. It sends the step
 *   again only if it wasn't.
 */
export function createDuplicateGuard({ openAttempts, lastSuccesses } = createSessionMemory()) {
  const owner = {};
  /** The accepted steps of the current change, each with its latest content. */
  const accepted = new Map<unknown, { attempt: OpenAttempt; answer: unknown }>();

  const findOpen = (step: unknown): OpenAttempt[] =>
    [...openAttempts].filter(
      (attempt) =>
        attempt.step === step &&
        (attempt.owner === owner || getServiceTime() - attempt.sentAt < repetitionLimit),
    );

  const findSame = (step: unknown, content: string) =>
    findOpen(step).find((attempt) => attempt.content === content);

  /** Returns a time after the last change with the same content, and before an attempt that begins now. */
  const getSince = (content: string): Date => {
    const now = getServiceTime();
    // The middle between both times still separates them if the clock is slightly wrong.
    const middle = ((lastSuccesses.get(content) ?? 0) + now) / 2;
    return new Date(Math.max(now - clockTolerance, middle));
  };

  /**
   * Makes sure that the record of a later attempt isn't taken for that of this one. For example, the user may have sent
   * the same question to two vendors.
   */
  const excludeLater = async ({ start }: OpenAttempt, content: string) => {
    const later = start.later.get(content);
    if (!later) return;
    const ids = (await later.readExistingIds?.()) ?? [];
    const addedIds = ids.filter((id) => !later.start.existingIds?.includes(id));
    start.existingIds = [...(start.existingIds ?? []), ...addedIds];
    start.later.delete(content);
  };

  /** Asks about an attempt, either with its own check or with that of a later attempt. */
  const wasSaved = ({ start, variables }: OpenAttempt, isAlreadySaved: Step<unknown>['isAlreadySaved']) =>
    isAlreadySaved({ ...start, variables });

  return {
    /** Call this when the whole change has succeeded. The next one is then a new change, even with the same content. */
    finish(): void {
      for (const attempt of openAttempts) if (attempt.owner === owner) openAttempts.delete(attempt);
      for (const { attempt } of accepted.values()) lastSuccesses.set(attempt.content, getServiceTime());
      accepted.clear();
    },

    /** Whether the user has sent this step with this value, and its change hasn't succeeded yet. */
    wasSent: (step: unknown, value: unknown): boolean => findSame(step, JSON.stringify(value)) !== undefined,

    /** Returns the service's response, or undefined if an earlier attempt was already saved. */
    async sendOnce<Answer>(
      step: unknown,
      value: unknown,
      {
        variables,
        send,
        isAlreadySaved,
        readExistingIds,
        isRefusal,
        isGatewayTimeout,
        isSingle,
      }: Step<Answer>,
    ): Promise<Answer | undefined> {
      const content = JSON.stringify(value);
      const lastAccepted = accepted.get(step);
      if (lastAccepted?.attempt.content === content) return lastAccepted.answer as Answer | undefined;

      let previous = findSame(step, content);
      let hasSucceeded = false;
      // The user may have left a form whose attempt is still running.
      while (previous?.running) {
        hasSucceeded = await previous.running;
        // If its whole change has succeeded, the attempt is no longer open. This attempt is still the same change.
        previous = findSame(step, content) ?? (hasSucceeded ? previous : undefined);
      }
      // No `await` from here to `openAttempts.add`. Otherwise, two forms could send the same at once.
      if (previous) openAttempts.delete(previous);
      const others = findOpen(step).filter((attempt) => isSingle && attempt.owner === owner);
      const attempt: OpenAttempt = {
        step,
        content,
        variables,
        owner,
        start: previous?.start ?? { since: getSince(content), later: new Map() },
        sentAt: getServiceTime(),
        isAlreadySaved,
        readExistingIds,
      };
      openAttempts.add(attempt);

      const isSaved = async () => {
        if (previous) {
          const isSameRequest = JSON.stringify(previous.variables) === JSON.stringify(variables);
          if (isSameRequest && hasSucceeded) return true;
          for (const later of previous.start.later.keys()) await excludeLater(previous, later);
          if (await wasSaved(previous, isAlreadySaved)) return true;
          // Only the previous attempt's own check knows the record's state from before, and the name of an upload.
          const isSameCheck = isSameRequest && previous.owner === owner;
          if (!isSameCheck && (await wasSaved(previous, previous.isAlreadySaved))) return true;
        }
        for (const other of others)
          if (await wasSaved(other, other.isAlreadySaved)) throw new EarlierAttemptSaved();
        return false;
      };
      /** If a gateway has just given up, an earlier attempt may arrive late. Then this waits and asks again. */
      const isSavedInTheEnd = async () => {
        if (await isSaved()) return true;
        const lastArrival = Math.max(...[previous, ...others].map((earlier) => earlier?.mayArriveUntil ?? 0));
        // A gateway's clock may be wrong.
        const pause = Math.min(lastArrival - getServiceTime(), lateArrivalLimit);
        if (pause <= 0) return false;
        await new Promise((resolve) => setTimeout(resolve, pause));
        return isSaved();
      };
      /** Forgets the accepted step with other content, because this attempt has replaced it or may have replaced it. */
      const forgetLastAccepted = () => {
        if (lastAccepted) openAttempts.delete(lastAccepted.attempt);
        accepted.delete(step);
      };
      const accept = (answer?: Answer) => {
        forgetLastAccepted();
        accepted.set(step, { attempt, answer });
        // The user doesn't wait for this. If it fails, it is repeated before the guard asks about the other attempt.
        for (const other of findOpen(step)) excludeLater(other, content).catch(() => {});
        return answer;
      };

      const run = async () => {
        try {
          if (await isSavedInTheEnd()) return accept();
          const { start } = attempt;
          if (!previous) start.existingIds = await readExistingIds?.();
          if (start.existingIds)
            for (const other of findOpen(step))
              if (other !== attempt) other.start.later.set(content, attempt);
        } catch (error) {
          // The next attempt has to ask about the previous one again.
          openAttempts.delete(attempt);
          if (previous) openAttempts.add(Object.assign(previous, { sentAt: attempt.sentAt }));
          throw error;
        }
        try {
          return accept(await send());
        } catch (error) {
          if (isRefusal(error)) {
            // An earlier attempt may have arrived after the guard had checked it.
            if (await isSaved()) return accept();
            openAttempts.delete(attempt);
            for (const other of findOpen(step)) other.start.later.delete(content);
          } else {
            forgetLastAccepted();
            if (isGatewayTimeout(error)) attempt.mayArriveUntil = getServiceTime() + lateArrivalLimit;
          }
          throw error;
        }
      };

      const answer = run();
      const end = (hasSucceeded: boolean) => {
        attempt.running = undefined;
        return hasSucceeded;
      };
      attempt.running = answer.then(
        () => end(true),
        () => end(false),
      );
      return answer;
    },
  };
}

export type DuplicateGuard = ReturnType<typeof createDuplicateGuard>;
