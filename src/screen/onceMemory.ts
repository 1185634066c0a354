type Attempt<Answer> = {
  send(): Promise<Answer>;
  isThere(since: Date): Promise<boolean>;
  isRefusal(error: unknown): boolean;
};

type Step = {
  accepted?: { content: string; answer: unknown };
  /** When each content was first sent without an answer. */
  unanswered: Map<string, Date>;
  /** What the last change that succeeded has made. The same may be meant once more. */
  former?: { content: string; endedAt: number };
};

/** The clocks of phones and of the service differ a little. */
const clockTolerance = 60_000;

/**
 * What has become of the steps of a change that is tried until it succeeds. Once accepted, a step isn't sent
 * again, unless its content is another now. After an attempt without an answer the service is asked first.
 */
export function createOnceMemory() {
  const steps = new Map<unknown, Step>();

  return {
    /** The change has succeeded. The next one begins anew. */
    end(): void {
      for (const [name, { accepted, former }] of steps) {
        const made = accepted && { content: accepted.content, endedAt: Date.now() };
        steps.set(name, { unanswered: new Map(), former: made ?? former });
      }
    },

    async make<Answer>(
      name: unknown,
      content: unknown,
      { send, isThere, isRefusal }: Attempt<Answer>,
    ): Promise<Answer | undefined> {
      const step: Step = steps.get(name) ?? { unanswered: new Map() };
      steps.set(name, step);
      const wanted = JSON.stringify(content);
      const accept = (answer?: Answer) => {
        step.accepted = { content: wanted, answer };
        return answer;
      };

      if (step.accepted?.content === wanted) return step.accepted.answer as Answer | undefined;
      const firstSentAt = step.unanswered.get(wanted);
      const wasMade = async () => {
        if (!firstSentAt) return false;
        const sentAt = firstSentAt.getTime();
        const formerEnd = step.former?.content === wanted ? step.former.endedAt : 0;
        return isThere(new Date(Math.max(sentAt - clockTolerance, (formerEnd + sentAt) / 2)));
      };
      if (await wasMade()) return accept();

      const sentAt = new Date();
      try {
        return accept(await send());
      } catch (error) {
        if (isRefusal(error)) {
          // The first attempt may have arrived only after the service was asked.
          if (await wasMade()) return accept();
          throw error;
        }
        step.accepted = undefined;
        step.unanswered.set(wanted, firstSentAt ?? sentAt);
        throw error;
      }
    },
  };
}

export type OnceMemory = ReturnType<typeof createOnceMemory>;
