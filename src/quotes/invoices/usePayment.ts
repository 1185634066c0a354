import { makeVar } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { timeLimits } from '#/api/timeLimits';
import { getValidationErrors } from '#/graphql/getValidationErrors';
import { ChangeRefused, EmptyAnswer } from '#/screen/changeRequests';

/** By work order: from when on a reading tells whether it is paid. */
type Payments = ReadonlyMap<string, number>;

/** Those of all who use the phone: one goes on after its user has signed out, and must not be made by the next. */
export const payments = makeVar<Payments>(new Map());

/** Any other failure may be one of those who move the money, and come after they have done so. */
const isNotCharged = (error: unknown): boolean =>
  (error instanceof ChangeRefused && !(error instanceof EmptyAnswer)) ||
  getValidationErrors(error).length > 0;

/**
 * Money must not be charged twice. A payment goes on when its screen is left, and the service may still be working on
 * one whose answer got lost.
 */
export function usePayment(workOrderId: string) {
  const setKnownFrom = (time: number) => payments(new Map(payments()).set(workOrderId, time));

  /** Sends the payment, and keeps in mind that it is under way. */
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

  /** What was read earlier doesn't know of the last payment. */
  const knownFrom = useReactiveVar(payments).get(workOrderId) ?? 0;
  return { pay, knownFrom };
}
