let lead = 0;

/** Learns from an answer how far the phone's clock is from the service's. Without a date it stays as it was known. */
export function learnServiceTime({ headers }: Response): void {
  const answeredAt = Date.parse(headers.get('Date') ?? '');
  if (!Number.isNaN(answeredAt)) lead = answeredAt - Date.now();
}

/** The time by the service's clock, as far as it is known: phones' clocks may be wrong by minutes. */
export const getServiceTime = (): number => Date.now() + lead;
