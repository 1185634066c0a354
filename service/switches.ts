/** A fault that a test sets for the next requests of one operation or REST path. */
export type Fault = {
  operation: string;
  times?: number;
  /** Responds with this HTTP status. */
  status?: number;
  /**
   * Responds with these GraphQL errors, and without data unless `failedFields` is set.
   * An error without a `path` gets the path of the operation's first field, as if the service refused the
   * operation.
   * An error with an empty `path` looks as if it came from a gateway that timed out.
   */
  errors?: { message: string; path?: (string | number)[]; extensions?: Record<string, unknown> }[];
  /**
   * Sets only these fields of the operation to null and answers all others, as in most real failures.
   * A path names a nested field ("workOrder.notes"). If that field can't be null, GraphQL sets its parent to
   * null too.
   */
  failedFields?: string[];
  /**
   * Values for these fields, in place of the service's own.
   * A path names a nested field, in every entry of a list ("workOrder.visits.startedAt").
   */
  values?: Record<string, unknown>;
  /** With `false`, the service changes nothing and responds with `ok: false`. */
  ok?: boolean;
  delayMs?: number;
  /** Breaks off the connection before the service handles the request (`true`), or after that. */
  drop?: boolean | 'afterwards';
};

type LogEntry = { operation: string; variables: unknown; headers: Record<string, string> };

/** Settings that tests can change and read. A reset restores all of them. */
export function createSwitches() {
  const faults: Fault[] = [];
  const log: LogEntry[] = [];
  return {
    minimumVersion: '1.0.0',
    /** Gives stored files another signature in every response, as a private storage does. */
    signsAddresses: false,
    log,
    addFault: (fault: Fault) => faults.push({ times: 1, ...fault }),
    /** Returns the fault for this request, and counts it as used. */
    takeFault(operation: string): Fault | undefined {
      const fault = faults.find((candidate) => candidate.operation === operation && candidate.times! > 0);
      if (fault) fault.times!--;
      return fault;
    },
  };
}
