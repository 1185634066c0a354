import { getServiceTime } from '#/api/serviceTime';

/** An earlier attempt got through after all, and this one is at the same thing with other content. */
export class MadeOtherwise extends Error {}

type Attempt<Answer> = {
  /** All that is sent, where the content leaves out what is another with each attempt. */
  variables?: unknown;
  send(): Promise<Answer>;
  isAlreadySaved(since: Date): Promise<boolean>;
  isRefusal(error: unknown): boolean;
  isSingle?: boolean;
};

type OpenAttempt = {
  step: unknown;
  content: string;
  variables: string | undefined;
  /** The memory of the form that has sent it last. */
  owner: object;
  /** What was made earlier than that is not of this attempt. */
  since: Date;
  isAlreadySaved(since: Date): Promise<boolean>;
  /** Settles once it is on its way no longer. */
  ending?: Promise<unknown>;
};

/** What is known of a session's changes, from whichever screen: who leaves one and opens it again may repeat them. */
export type SessionMemory = {
  /** Those that have got no answer so far, or whose change has yet to succeed. */
  openAttempts: Set<OpenAttempt>;
  /** By content, when the last change had succeeded that made it. The same may be meant once more. */
  formerEnds: Map<string, number>;
};

export const createSessionMemory = (): SessionMemory => ({ openAttempts: new Set(), formerEnds: new Map() });

const sessionMemories = new WeakMap<object, SessionMemory>();

export function getSessionMemory(session: object): SessionMemory {
  const memory = sessionMemories.get(session) ?? createSessionMemory();
  sessionMemories.set(session, memory);
  return memory;
}

/** Who opens a screen anew and sends the same later than that means it once more. */
const repetitionLimit = 10 * 60_000;

/** What the service's clock shows is known to a few seconds at best. */
const clockTolerance = 60_000;

/**
 * What has become of the steps of a change that is tried until it succeeds. Once accepted, a step isn't sent
 * again, unless its content is another now. After an attempt without an answer the service is asked first.
 */
export function createDuplicateGuard({ openAttempts, formerEnds } = createSessionMemory()) {
  const owner = {};
  /** By step, what the change that is being tried has made so far. */
  const accepted = new Map<unknown, { attempt: OpenAttempt; answer: unknown }>();

  const findOpen = (step: unknown): OpenAttempt[] =>
    [...openAttempts].filter(
      (attempt) =>
        attempt.step === step &&
        (attempt.owner === owner || getServiceTime() - attempt.since.getTime() < repetitionLimit),
    );

  /** From when on something is of an attempt that begins now. */
  const getSince = (content: string): Date => {
    const now = getServiceTime();
    // The same from the last change is older than its end, and what this attempt makes is younger than now. Any time
    // between the two tells them apart; the middle does so even if the clock is off by nearly half of what lies between.
    const middle = ((formerEnds.get(content) ?? 0) + now) / 2;
    return new Date(Math.max(now - clockTolerance, middle));
  };

  return {
    /** The change has succeeded. The next one begins anew. */
    end(): void {
      for (const attempt of openAttempts) if (attempt.owner === owner) openAttempts.delete(attempt);
      for (const { attempt } of accepted.values()) formerEnds.set(attempt.content, getServiceTime());
      accepted.clear();
    },

    async make<Answer>(
      step: unknown,
      value: unknown,
      { send, isAlreadySaved, isRefusal, isSingle, ...attempted }: Attempt<Answer>,
    ): Promise<Answer | undefined> {
      const content = JSON.stringify(value);
      const variables = JSON.stringify(attempted.variables);
      const known = accepted.get(step);
      if (known?.attempt.content === content) return known.answer as Answer | undefined;

      const open = findOpen(step);
      const first = open.find((attempt) => attempt.content === content);
      const others = open.filter((attempt) => isSingle && attempt.owner === owner && attempt !== first);
      const isMade = async () => {
        if (first && (await isAlreadySaved(first.since))) return true;
        // A form that was opened since may take for older what the first one has made, and a file that was picked anew
        // has another name in storage.
        const isAlike = first?.owner === owner && first.variables === variables;
        if (first && !isAlike && (await first.isAlreadySaved(first.since))) return true;
        for (const other of others) if (await other.isAlreadySaved(other.since)) throw new MadeOtherwise();
        return false;
      };

      // From here on it is this form's, though another one may have sent it first.
      const attempt: OpenAttempt = {
        step,
        content,
        variables,
        owner,
        isAlreadySaved,
        since: first?.since ?? getSince(content),
      };
      // What this one may have taken the place of counts no longer.
      const replace = () => {
        if (known) openAttempts.delete(known.attempt);
        accepted.delete(step);
      };
      const accept = (answer?: Answer) => {
        replace();
        openAttempts.add(attempt);
        accepted.set(step, { attempt, answer });
        return answer;
      };
      // From a screen that was left it may still be on its way.
      await first?.ending;
      const isMadeAlready = await isMade();
      if (first) openAttempts.delete(first);
      if (isMadeAlready) return accept();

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
          replace();
        }
        throw error;
      }
    },
  };
}

export type DuplicateGuard = ReturnType<typeof createDuplicateGuard>;
