import { useRef } from 'react';
import { NotRead } from './changeRequests';

type Records = readonly { id: string }[];

/**
 * For changes that make another record of a kind, where its time doesn't tell it apart: what was there before the first
 * attempt is none of what that has made. Each `subject` has records of its own, until it is forgotten.
 */
export function useFormerIds() {
  const known = useRef(new Map<string, readonly string[]>());

  return {
    async getFormerIds(subject: string, askForRecords: () => Promise<Records>): Promise<readonly string[]> {
      const former = known.current.get(subject) ?? (await askForRecords().catch(standIn)).map(({ id }) => id);
      known.current.set(subject, former);
      return former;
    },
    forget: (subject: string) => known.current.delete(subject),
  };
}

/** Where the service answers, but can't tell what is there, the change is sent all the same. */
function standIn(error: unknown): Records {
  if (error instanceof NotRead && error.isAnswered) return [];
  throw error;
}
