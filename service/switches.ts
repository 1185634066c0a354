/** How a test wants the next answers to an operation, or to a REST path, to go wrong. */
export type Fault = {
  operation: string;
  times?: number;
  /** Answers with this HTTP status. */
  status?: number;
  /**
   * Answers with these GraphQL errors, and nothing else unless `failedFields` says so. Without a `path` an error is the
   * service's own no; with an empty one it comes from something between that waited no longer.
   */
  errors?: { message: string; path?: (string | number)[]; extensions?: Record<string, unknown> }[];
  /**
   * As most failures are reported: only these fields of the operation are null, all others are answered. A path names
   * one further inside ("workOrder.notes"), which takes along what may not be null around it.
   */
  failedFields?: string[];
  /**
   * What these fields say in place of their own values, for all that the service may say. A path names one further
   * inside, of each entry of a list ("workOrder.visits.startedAt").
   */
  values?: Record<string, unknown>;
  /** Answers with this value in the payload's `ok`. */
  ok?: boolean;
  delayMs?: number;
  /** Breaks the connection off: before anything is done, or once it is done. */
  drop?: boolean | 'afterwards';
};

type LogEntry = { operation: string; variables: unknown; headers: Record<string, string> };

/** What tests can set and read; a reset puts everything back. */
export function createSwitches() {
  const faults: Fault[] = [];
  const log: LogEntry[] = [];
  return {
    minimumVersion: '1.0.0',
    /** Gives stored files another address with each answer, as a storage does that lets nobody else in. */
    signsAddresses: false,
    log,
    addFault: (fault: Fault) => faults.push({ times: 1, ...fault }),
    /** The fault for this request, counted as used. */
    takeFault(operation: string): Fault | undefined {
      const fault = faults.find((candidate) => candidate.operation === operation && candidate.times! > 0);
      if (fault) fault.times!--;
      return fault;
    },
  };
}

export type Switches = ReturnType<typeof createSwitches>;
