import type { DocumentNode, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useMutation } from '@apollo/client/react';
import { useToast } from '#/components/ToastProvider';

type Messages = {
  success: string;
  /** Without one, a failure only leaves the entry where it is. */
  failure?: string;
};

/** The mutation's one field tells whether the service did what it was asked. */
const isDone = (data: object | null | undefined) =>
  Object.values(data ?? {}).some((payload: { ok?: boolean } | null) => payload && payload.ok !== false);

/**
 * Something that can be done about any entry of a list, one at a time. The list and its count are up to date
 * before a toast says how it went.
 */
export function useRowAction<Data extends object, Variables extends OperationVariables>(
  mutation: TypedDocumentNode<Data, Variables>,
  queriesToRefetch: DocumentNode[],
) {
  const { showToast } = useToast();
  const [mutate, { loading }] = useMutation(mutation as TypedDocumentNode<Data, OperationVariables>, {
    refetchQueries: queriesToRefetch,
    awaitRefetchQueries: true,
  });

  const run = async (variables: Variables, messages: Messages) => {
    const succeeded = await mutate({ variables }).then(
      ({ data }) => isDone(data),
      () => false,
    );
    if (succeeded) showToast(messages.success, { variant: 'success' });
    else if (messages.failure) showToast(messages.failure, { variant: 'critical' });
  };
  return { run, isRunning: loading };
}
