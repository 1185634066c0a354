import type { DocumentNode, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { useRef, useState } from 'react';
import { useToast } from '#/components/feedback/ToastProvider';
import { refetchActive } from '#/graphql/refetchActive';
import { ExceptionStrings } from '#/strings/ExceptionStrings';

/** The service answered, and did not do what it was asked. */
export class ChangeRefused extends Error {}

/** Whether the service said no. After any other failure the change may have been made, for all one knows. */
export const isRefusal = (error: unknown): boolean =>
  error instanceof ChangeRefused || CombinedGraphQLErrors.is(error);

/** Each field of the answer to a mutation is there, or it counts as refused. */
type Answer<Data> = { [Key in keyof Data]-?: NonNullable<Data[Key]> };

/** Sends a mutation as part of a change. */
export type Send = <Data, Variables extends OperationVariables>(
  mutation: TypedDocumentNode<Data, Variables>,
  variables: Variables,
) => Promise<Answer<Data>>;

export type ChangeOptions = {
  /** What is changed, where a screen can change several things at once. */
  subject?: string;
  /** Read anew after the change, before it counts as done. A failure of these is none of the change. */
  refetch?: readonly DocumentNode[];
  /** Toasts. Without a text for it, a failure shows the service's own or the general one. */
  success?: string;
  failure?: string;
  /** Is told of a failure. Without a text for it, this also takes the place of the toast. */
  onFailure?(error: unknown): void;
};

/** A payload says `ok`, or holds what was made. */
const isDone = (payload: unknown): boolean => {
  if (!payload || typeof payload !== 'object') return Boolean(payload);
  const { __typename, ...fields } = payload as Record<string, unknown>;
  return fields.ok !== false && Object.values(fields).some((value) => value != null);
};

/** Resolves to whether it succeeded. */
async function attempt(change: () => Promise<unknown>, onFailure: (error: unknown) => void) {
  try {
    await change();
    return true;
  } catch (error) {
    console.debug('A change failed:', error);
    onFailure(error);
    return false;
  }
}

/**
 * One way to change something: `run` does what belongs together (an upload, a check, mutations through `send`)
 * as one change, tells the user how it went, and returns whether it succeeded. From the press to the answer it
 * is busy, and a second press does nothing.
 */
export function useChange() {
  const client = useApolloClient();
  const { showToast, dismissToast, showApolloError } = useToast();
  const [busySubjects, setBusySubjects] = useState<readonly string[]>([]);
  // A second press may come before the button is rendered anew.
  const running = useRef(new Set<string>());
  const failureToasts = useRef(new Map<string, readonly string[]>());

  const send: Send = async (mutation, variables) => {
    const { data } = await client.mutate({ mutation, variables } as never);
    const payloads = Object.values(data ?? {});
    if (payloads.length === 0 || !payloads.every(isDone)) throw new ChangeRefused();
    return data as never;
  };

  const showFailure = (error: unknown, failure: string | undefined): string[] => {
    if (!failure && CombinedGraphQLErrors.is(error)) return showApolloError(error);
    return [showToast(failure ?? ExceptionStrings.genericActionError, { variant: 'critical' })];
  };

  const run = async (
    change: (send: Send) => Promise<unknown>,
    options: ChangeOptions = {},
  ): Promise<boolean> => {
    const { subject = '' } = options;
    if (running.current.has(subject)) return false;
    running.current.add(subject);
    // What is said of the last attempt no longer holds.
    failureToasts.current.get(subject)?.forEach(dismissToast);
    setBusySubjects([...running.current]);

    const changeAndRefetch = async () => {
      await change(send);
      if (options.refetch) await refetchActive(client, options.refetch);
      if (options.success) showToast(options.success, { variant: 'success' });
    };
    const tellOfFailure = (error: unknown) => {
      if (options.failure || !options.onFailure) {
        failureToasts.current.set(subject, showFailure(error, options.failure));
      }
      options.onFailure?.(error);
    };
    return attempt(changeAndRefetch, tellOfFailure).finally(() => {
      running.current.delete(subject);
      setBusySubjects([...running.current]);
    });
  };

  return {
    run,
    isBusy: busySubjects.length > 0,
    /** Where several things can be changed at once. */
    isBusyWith: (subject: string) => busySubjects.includes(subject),
  };
}
