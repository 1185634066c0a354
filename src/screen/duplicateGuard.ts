import { getServiceTime } from '#/api/serviceTime';

/**
 * An earlier attempt with other content has reached the service after all. There can be only one such record, so this
 * attempt isn't sent.
 */
export class EarlierAttemptSaved extends Error {}

/** Values that tell the record of an earlier attempt from similar records. */
export type AttemptStart = {
  /** The record isn't older than this, according to the service's clock. */
  since: Date;
  /** Records that the attempt hasn't created, if they were read. */
  existingIds: readonly string[];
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
  isAlreadySaved(attempt: AttemptStart): Promise<boolean>;
  readExistingIds?(): Promise<readonly string[]>;
  /** Whether the service has certainly not saved an attempt that failed with this error. */
  isRefusal(error: unknown): boolean;
  /** Whether a gateway has given up. The service may still be working on the attempt, and save it later. */
  isGatewayTimeout(error: unknown): boolean;
  /** There can be only one such record. If an earlier attempt was saved, no other content is sent. */
  isSingle?: boolean;
};

type OpenAttempt = AttemptStart &
  Pick<Step<unknown>, 'isAlreadySaved' | 'readExistingIds'> & {
    step: unknown;
    content: string;
    /** All attempts with the same content share this list. */
    existingIds: string[];
    /** The guard of the form that made the attempt. */
    owner: object;
    sentAt: number;
    /** After a gateway's timeout, the service may save the attempt until this time. */
    mayArriveUntil?: number;
    /** Attempts with other content that were sent after this one. Their records may look the same. */
    later: OpenAttempt[];
    /** Resolves when the attempt has ended. */
    running?: Promise<void>;
  };

/** All forms of a session share this, because the user may leave a form, open it again and repeat the change. */
type SessionMemory = {
  /** Attempts that got no response, and accepted steps of changes that haven't succeeded yet. */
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

/** The app knows the service's clock only to within a few seconds. */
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
  /** The accepted steps of the current change. */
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
    // If the clock is wrong by less than half of the time between the two, their middle still separates them.
    const middle = ((lastSuccesses.get(content) ?? 0) + now) / 2;
    return new Date(Math.max(now - clockTolerance, middle));
  };

  /**
   * Makes sure that the records of later attempts aren't taken for the record of this one. For example, the user may
   * have sent the same question to two vendors.
   */
  const excludeLater = async (attempt: OpenAttempt) => {
    for (const { existingIds, readExistingIds } of attempt.later) {
      const ids = (await readExistingIds?.()) ?? [];
      attempt.existingIds.push(...ids.filter((id) => !existingIds.includes(id)));
    }
  };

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
      const known = accepted.get(step);
      if (known?.attempt.content === content) return known.answer as Answer | undefined;

      let same = findSame(step, content);
      // The user may have left a form whose attempt is still running. When it has ended, it is still open, because its
      // form calls `finish` only after that.
      while (same?.running) {
        await same.running;
        same = findSame(step, content);
      }
      // Don't wait for anything from here to `openAttempts.add`. Otherwise, two forms could send the same at once.
      const first = same;
      if (first) openAttempts.delete(first);
      const others = findOpen(step).filter((attempt) => isSingle && attempt.owner === owner);
      const attempt: OpenAttempt = {
        step,
        content,
        variables,
        owner,
        sentAt: getServiceTime(),
        since: first?.since ?? getSince(content),
        existingIds: first?.existingIds ?? [],
        later: [],
        isAlreadySaved,
        readExistingIds,
      };

      const isSaved = async () => {
        if (first) {
          if (await isAlreadySaved(first)) return true;
          // Only the form that made the first attempt knows the record's earlier state, and the name under which it
          // stored a file.
          const isSameRequest =
            first.owner === owner && JSON.stringify(first.variables) === JSON.stringify(variables);
          if (!isSameRequest && (await first.isAlreadySaved(first))) return true;
        }
        for (const other of others) if (await other.isAlreadySaved(other)) throw new EarlierAttemptSaved();
        return false;
      };
      /** If a gateway has just given up, an earlier attempt may arrive late. Then this asks a second time. */
      const isSavedInTheEnd = async () => {
        if (await isSaved()) return true;
        const lastArrival = Math.max(...[first, ...others].map((earlier) => earlier?.mayArriveUntil ?? 0));
        const pause = lastArrival - getServiceTime();
        if (pause <= 0) return false;
        await new Promise((resolve) => setTimeout(resolve, pause));
        return isSaved();
      };
      /** Forgets the accepted step with other content, because this attempt has replaced it or may have replaced it. */
      const forgetKnown = () => {
        if (known) openAttempts.delete(known.attempt);
        accepted.delete(step);
      };
      const accept = (answer?: Answer) => {
        forgetKnown();
        accepted.set(step, { attempt, answer });
        return answer;
      };

      const run = async () => {
        try {
          if (first) await excludeLater(first);
          if (await isSavedInTheEnd()) return accept();
          if (readExistingIds) {
            if (!first) attempt.existingIds.push(...(await readExistingIds()));
            // Only the attempts that have ended are earlier ones. This one is still running.
            for (const other of findOpen(step)) if (!other.running) other.later.push(attempt);
          }
        } catch (error) {
          // The next attempt has to ask about the first again.
          openAttempts.delete(attempt);
          if (first) openAttempts.add(first);
          throw error;
        }
        try {
          return accept(await send());
        } catch (error) {
          if (isRefusal(error)) {
            // An earlier attempt may have arrived after the guard had checked it.
            if (await isSaved()) return accept();
            openAttempts.delete(attempt);
          } else {
            forgetKnown();
            if (isGatewayTimeout(error)) attempt.mayArriveUntil = getServiceTime() + lateArrivalLimit;
          }
          throw error;
        }
      };

      openAttempts.add(attempt);
      const answer = run();
      const end = () => {
        attempt.running = undefined;
      };
      attempt.running = answer.then(end, end);
      return answer;
    },
  };
}

export type DuplicateGuard = ReturnType<typeof createDuplicateGuard>;
