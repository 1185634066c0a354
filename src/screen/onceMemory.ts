/** An attempt without an answer was accepted after all, and this one is for the same thing with other content. */
export class MadeOtherwise extends Error {}

type Attempt<Answer> = {
  send(): Promise<Answer>;
  isThere(since: Date): Promise<boolean>;
  isRefusal(error: unknown): boolean;
  isSingle?: boolean;
};

type Unanswered = { firstSentAt: Date; isThere(since: Date): Promise<boolean> };

type Step = {
  accepted?: { content: string; answer: unknown };
  /** By content. */
  unanswered: Map<string, Unanswered>;
  /** What the last change that succeeded has made. The same may be meant once more. */
  former?: { content: string; endedAt: number };
};

/** What has no answer so far, on whichever screen: by step and content. */
export type OpenAttempts = Map<unknown, Map<string, Unanswered>>;

/** Who sends the same later than that means it once more. */
const repetitionLimit = 10 * 60_000;

/** The clocks of phones and of the service differ a little. */
const clockTolerance = 60_000;

/**
 * What has become of the steps of a change that is tried until it succeeds. Once accepted, a step isn't sent
 * again, unless its content is another now. After an attempt without an answer the service is asked first.
 */
export function createOnceMemory(openAttempts: OpenAttempts = new Map()) {
  const steps = new Map<unknown, Step>();

  const findOnOtherScreen = (name: unknown, content: string): Unanswered | undefined => {
    const attempt = openAttempts.get(name)?.get(content);
    return attempt && Date.now() - attempt.firstSentAt.getTime() < repetitionLimit ? attempt : undefined;
  };

  return {
    /** The change has succeeded. The next one begins anew. */
    end(): void {
      for (const [name, { accepted, unanswered, former }] of steps) {
        for (const content of unanswered.keys()) openAttempts.get(name)?.delete(content);
        const made = accepted && { content: accepted.content, endedAt: Date.now() };
        steps.set(name, { unanswered: new Map(), former: made ?? former });
      }
    },

    async make<Answer>(
      name: unknown,
      content: unknown,
      { send, isThere, isRefusal, isSingle }: Attempt<Answer>,
    ): Promise<Answer | undefined> {
      const step: Step = steps.get(name) ?? { unanswered: new Map() };
      steps.set(name, step);
      const open = openAttempts.get(name) ?? new Map<string, Unanswered>();
      openAttempts.set(name, open);
      const wanted = JSON.stringify(content);
      const accept = (answer?: Answer) => {
        step.accepted = { content: wanted, answer };
        open.delete(wanted);
        return answer;
      };

      if (step.accepted?.content === wanted) return step.accepted.answer as Answer | undefined;
      const wasMade = async (content: string, { firstSentAt, isThere }: Unanswered) => {
        const sentAt = firstSentAt.getTime();
        const formerEnd = step.former?.content === content ? step.former.endedAt : 0;
        return isThere(new Date(Math.max(sentAt - clockTolerance, (formerEnd + sentAt) / 2)));
      };
      const first = step.unanswered.get(wanted) ?? findOnOtherScreen(name, wanted);
      // A form that was opened since may take for older what the first one has made.
      const isMade = async () =>
        first !== undefined &&
        ((await wasMade(wanted, { ...first, isThere })) || (await wasMade(wanted, first)));
      const checkOthers = async () => {
        for (const [content, attempt] of isSingle ? step.unanswered : []) {
          if (content !== wanted && (await wasMade(content, attempt))) throw new MadeOtherwise();
        }
      };
      if (await isMade()) return accept();
      await checkOthers();

      const attempt = first ?? { firstSentAt: new Date(), isThere };
      open.set(wanted, attempt);
      try {
        return accept(await send());
      } catch (error) {
        if (isRefusal(error)) {
          // The first attempt may have arrived only after the service was asked.
          if (await isMade()) return accept();
          open.delete(wanted);
          await checkOthers();
          throw error;
        }
        step.accepted = undefined;
        step.unanswered.set(wanted, attempt);
        throw error;
      }
    },
  };
}

export type OnceMemory = ReturnType<typeof createOnceMemory>;
