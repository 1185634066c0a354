import { getServiceTime } from '#/api/serviceTime';
import { repeatPatiently, timeLimits } from '#/api/timeLimits';

/**
 * An earlier attempt with other content has reached the service after all. There can be only one such record, so this
 * attempt isn't sent.
 */
export class EarlierAttemptSaved extends Error {}

/** Values that tell the record of an attempt from similar ones. */
export type SentAttempt = {
  /** The record isn't older than this, according to the service's clock. */
  since: Date;
  /** Ids of the records from before the attempt. Missing if they weren't read. */
  existingIds?: readonly string[];
};

type Options<Answer> = {
  send(): Promise<Answer>;
  /** Asks the service whether it has saved this attempt. */
  isAlreadySaved(attempt: SentAttempt): Promise<boolean>;
  readExistingIds?(): Promise<readonly string[]>;
  /** Called if records can't be read. Throws the error unless the service has responded without them. */
  onUnreadable(error: unknown): undefined;
  /** Whether this error proves that nothing was saved. */
  isRefusal(error: unknown): boolean;
  /** Whether a gateway or the app has given up waiting. The service may still be working on the attempt. */
  isGatewayTimeout(error: unknown): boolean;
  /** Resolves when the user returns to the app. Returns undefined if they haven't left it. */
  getReturn?(): Promise<void> | undefined;
  /** There can be only one such record. If an earlier attempt was saved, no other content is sent. */
  isSingle?: boolean;
};

/** Everything that one press sends. Each press starts a new change, even if it repeats the last one. */
type Change = {
  form: object;
  /** A later change with one of the same steps. All steps of this change belong to it, also those that start later. */
  repeatedBy?: Change;
};

const getLastRepetition = (change: Change): Change =>
  change.repeatedBy ? getLastRepetition(change.repeatedBy) : change;

/** A mutation that was sent with this content. With other content, it is another step. */
type Step = {
  mutation: unknown;
  content: string;
  /** The first change that contained this step. */
  change: Change;
  triedAt: number;
  /** Resolves when the last attempt has ended. */
  ended?: Promise<unknown>;
  /** The last attempt that may have been saved. Missing after the whole change has succeeded. */
  lastAttempt?: { existingIds?: readonly string[]; wasSaved(): Promise<boolean> };
  /** The time at which a change with this step last succeeded. */
  succeededAt: number;
};

/** All forms of a session share its steps, because the user may leave a form, open it again and repeat the change. */
const stepsOfSessions = new WeakMap<object, Step[]>();

/** If the user opens a form again and sends the same content later than this, it is a new change. */
const repetitionLimit = 10 * 60_000;

/** The app knows the service's clock only roughly, so a record may seem to be this much older than its attempt. */
const clockTolerance = 60_000;

/** If the service is down, an attempt fails sooner than this. Then the service isn't working on it. */
const shortestTimeout = 3000;

/** The service may work on an attempt for this long after a gateway or the app has given up. */
const lateArrivalLimit = 10_000;

/**
 * Returns the service's answer to a question, or undefined if there is none within five seconds. If the user has left the
 * app in the meantime, this asks again when they return, because a locked phone may have no connection.
 */
async function askPatiently<Answer>(
  ask: () => Promise<Answer>,
  getReturn: Options<unknown>['getReturn'],
): Promise<Answer | undefined> {
  // Android stops the timers until the user returns. So the guard also has to know whether they were away at the start.
  const firstReturn = getReturn?.();
  const answer = await repeatPatiently(ask);
  const userReturns = firstReturn ?? getReturn?.();
  if (answer !== undefined || !userReturns) return answer;
  await userReturns;
  return askPatiently(ask, getReturn);
}

/**
 * Finds out whether a change was saved if its response gets lost, and keeps it from being saved twice if the user repeats
 * it. Until the whole change has succeeded, a step is sent again only if the service hasn't saved the last attempt.
 *
 * Each form has one guard for each thing that it changes. For `session`, pass an object that exists once in each session.
 */
export function createDuplicateGuard(session: object = {}) {
  let change: Change = { form: {} };
  const steps = stepsOfSessions.get(session) ?? [];
  stepsOfSessions.set(session, steps);

  const isFromThisForm = (step: Step) => getLastRepetition(step.change).form === change.form;

  const findSteps = (mutation: unknown): Step[] =>
    steps.filter(
      (step) =>
        step.mutation === mutation &&
        (isFromThisForm(step) || getServiceTime() - step.triedAt < repetitionLimit),
    );

  /**
   * Makes all steps of an earlier change belong to the current one. Otherwise, the guard would forget these steps when the
   * earlier change succeeds in another form, and the current change would send them again.
   */
  const takeOver = (step: Step): void => {
    const earlier = getLastRepetition(step.change);
    const current = getLastRepetition(change);
    if (earlier !== current) earlier.repeatedBy = current;
  };

  /** Returns the step for the next attempt, as a part of the current change. */
  const startStep = (mutation: unknown, content: string): Step => {
    let step = findSteps(mutation).find((known) => known.content === content);
    if (!step) {
      step = { mutation, content, change, triedAt: 0, succeededAt: 0 };
      steps.push(step);
    }
    takeOver(step);
    return Object.assign(step, { triedAt: getServiceTime() });
  };

  return {
    /** Call this before each change. */
    begin(): void {
      change = { form: change.form };
    },

    /** Call this when the whole change has succeeded. After that, the same content counts as new. */
    finish(): void {
      const succeededAt = getServiceTime();
      for (const step of steps)
        if (getLastRepetition(step.change) === change)
          Object.assign(step, { lastAttempt: undefined, succeededAt });
      // From now on, the steps of failed changes are known only for ten minutes, because a screen may stay open for hours.
      change = { form: {} };
    },

    /** Whether the user has sent this, and the whole change hasn't succeeded yet. */
    wasSent: (mutation: unknown, value: unknown): boolean =>
      findSteps(mutation).some((step) => step.lastAttempt && step.content === JSON.stringify(value)),

    /** Returns the service's response, or undefined if the step was saved, but its response got lost. */
    async sendOnce<Answer>(
      mutation: unknown,
      value: unknown,
      {
        send,
        isAlreadySaved,
        readExistingIds,
        onUnreadable,
        isRefusal,
        isGatewayTimeout,
        getReturn,
        isSingle,
      }: Options<Answer>,
    ): Promise<Answer | undefined> {
      const step = startStep(mutation, JSON.stringify(value));
      // Other steps whose records may look the same, or that make this one impossible.
      const rivals = findSteps(mutation).filter(
        (other) => other !== step && (readExistingIds || (isSingle && isFromThisForm(other))),
      );
      // Only one of these contents can be saved, so a success of this change settles all of them.
      if (isSingle) rivals.filter(isFromThisForm).forEach(takeOver);
      let mayArriveLate = false;

      const answer = Promise.all([step, ...rivals].map(({ ended }) => ended)).then(async () => {
        const previous = step.lastAttempt;
        const isSaved = async () => {
          if (await previous?.wasSaved()) return true;
          for (const rival of rivals) {
            const wasSaved = await rival.lastAttempt?.wasSaved().catch(onUnreadable);
            if (wasSaved && isSingle && isFromThisForm(rival)) throw new EarlierAttemptSaved();
            // This was the last chance to ask. Once this step is sent, its record could be taken for the other one.
            if (!wasSaved && readExistingIds) rival.lastAttempt = undefined;
          }
          return false;
        };

        if (await isSaved()) return undefined;
        const now = getServiceTime();
        // Halfway between the last success and now, so that the record of that success doesn't count.
        const since = new Date(Math.max(now - clockTolerance, (step.succeededAt + now) / 2));
        const existingIds = previous?.existingIds ?? (await readExistingIds?.().catch(onUnreadable));
        const attempt = { existingIds, wasSaved: () => isAlreadySaved({ since, existingIds }) };
        step.lastAttempt = attempt;
        const sentAt = Date.now();
        try {
          return await send();
        } catch (error) {
          mayArriveLate = isGatewayTimeout(error) && Date.now() - sentAt > shortestTimeout;
          if (isRefusal(error)) {
            step.lastAttempt = previous;
            // An earlier attempt may have arrived after the guard had asked about it.
            if (await isSaved()) return undefined;
          } else {
            // Perhaps only the response got lost.
            const mayBeSavedUntil = isGatewayTimeout(error) ? 0 : Date.now() + timeLimits.saving;
            const wasSaved = await askPatiently(async () => {
              const isSavedByNow = await attempt.wasSaved().catch(onUnreadable);
              // The service may still be saving the change, so this asks again, as if there were no answer. After a
              // gateway's timeout, saving can take much longer. Then the next attempt waits instead.
              if (isSavedByNow === false && Date.now() < mayBeSavedUntil) throw error;
              return isSavedByNow;
            }, getReturn);
            if (wasSaved) return undefined;
          }
          throw error;
        }
      });

      step.ended = answer.catch(async () => {
        if (mayArriveLate) await new Promise((resolve) => setTimeout(resolve, lateArrivalLimit));
      });
      return answer;
    },
  };
}

export type DuplicateGuard = ReturnType<typeof createDuplicateGuard>;
