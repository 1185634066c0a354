let lead = 0;

/** Compares the phone's clock with the `Date` header of a response. Without this header, nothing changes. */
export function learnServiceTime({ headers }: Response): void {
  const answeredAt = Date.parse(headers.get('Date') ?? '');
  if (!Number.isNaN(answeredAt)) lead = answeredAt - Date.now();
}

/** Returns the time of the service's clock, as far as it is known. A phone's clock may be wrong by minutes. */
export const getServiceTime = (): number => Date.now() + lead;
