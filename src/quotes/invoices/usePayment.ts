import { makeVar } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { timeLimits } from '#/api/timeLimits';
import { getValidationErrors } from '#/graphql/getValidationErrors';
import { ChangeRefused, EmptyAnswer } from '#/screen/changeRequests';

/** For each work order, the time from which the service's responses include the last payment. */
type Payments = ReadonlyMap<string, number>;

/**
 * Shared by all users of the phone. A payment continues after its user has signed out, and the next user must not
 * repeat it.
 */
export const payments = makeVar<Payments>(new Map());

/** Whether the error proves that no money was charged. After any other error, the payment may still have succeeded. */
const isNotCharged = (error: unknown): boolean =>
  (error instanceof ChangeRefused && !(error instanceof EmptyAnswer)) ||
  getValidationErrors(error).length > 0;

/**
 * Prevents the app from charging money twice. A payment continues when the user leaves its screen. If its response gets
 * lost, the service may still be processing it.
 */
export function usePayment(workOrderId: string) {
  const setKnownFrom = (time: number) => payments(new Map(payments()).set(workOrderId, time));

  /** Sends the payment, and remembers how long the service may be processing it. */
  const pay = async (send: () => Promise<unknown>) => {
    const sentAt = Date.now();
    setKnownFrom(Number.POSITIVE_INFINITY);
    try {
      await send();
      setKnownFrom(Date.now());
    } catch (error) {
      setKnownFrom(isNotCharged(error) ? Date.now() : sentAt + timeLimits.change);
      throw isNotCharged(error) ? error : new Error('The payment may be under way', { cause: error });
    }
  };

  /** The responses to earlier requests may not include the last payment. */
  const knownFrom = useReactiveVar(payments).get(workOrderId) ?? 0;
  return { pay, knownFrom };
}
