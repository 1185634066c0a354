import { ApolloLink, gql, type TypedDocumentNode } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { of, throwError } from 'rxjs';
import { pauseVariation, setInFront } from '#/api/retries';
import { createTestClient } from '#/testing/createTestClient';
import { useLastingQuery } from './useLastingQuery';

type Data = { vendor: { name: string; phone: string } };

const pageDocument: TypedDocumentNode<Data> = gql`query Page { vendor { id name phone } }`;
const nameDocument: TypedDocumentNode<Data> = gql`query Name { vendor { id name } }`;

let refetch: () => Promise<unknown>;

function Page() {
  const result = useLastingQuery(pageDocument, undefined);
  refetch = result.refetch;
  return <Text>{`${result.data?.vendor.name}, ${result.data?.vendor.phone}`}</Text>;
}

test('a query without a response is retried, even if another query has updated the same record since', async () => {
  jest.spyOn(pauseVariation, 'getFactor').mockReturnValue(0.01);
  let vendor = { __typename: 'VendorNode', id: '1', name: 'Arctic', phone: '111' };
  let isLost = false;
  const transport = new ApolloLink(() =>
    isLost ? throwError(() => new Error('Lost')) : of({ data: { vendor } }),
  );
  const client = createTestClient(transport);
  render(
    <ApolloProvider client={client}>
      <Page />
    </ApolloProvider>,
  );
  await screen.findByText('Arctic, 111');

  // In the background, the app doesn't retry anything.
  setInFront(false);
  vendor = { ...vendor, name: 'Boreal', phone: '222' };
  isLost = true;
  await act(() => refetch().catch(() => {}));
  isLost = false;
  await act(() => client.query({ query: nameDocument, fetchPolicy: 'network-only' }));
  await screen.findByText('Boreal, 111');

  setInFront(true);
  await screen.findByText('Boreal, 222');
});
