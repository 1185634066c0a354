import type { DocumentNode, InMemoryCache, OperationVariables } from '@apollo/client';
import { getMainDefinition } from '@apollo/client/utilities';
import type { FieldNode } from 'graphql';

type StoredConnection = { edges: readonly unknown[] };

type Page = {
  query: DocumentNode;
  /** The query's field that holds the connection. */
  key: string;
  /** Those of the list, and those with which the page was read. */
  variables: OperationVariables;
  pageVariables: OperationVariables;
};

/**
 * Joins a page, which the cache holds by itself, to the list before it. Only the new records are touched:
 * writing a long list anew takes longer with each of its pages.
 */
export function appendPage(cache: InMemoryCache, { query, key, variables, pageVariables }: Page): void {
  const field = getMainDefinition(query).selectionSet.selections.find(
    (selection): selection is FieldNode =>
      selection.kind === 'Field' && (selection.alias ?? selection.name).value === key,
  );
  if (!field) return;

  const fieldName = field.name.value;
  const getStoredName = (variables: OperationVariables) =>
    cache.policies.getStoreFieldName({ typename: 'Query', fieldName, field, variables });
  const listName = getStoredName(variables);
  const pageName = getStoredName(pageVariables);

  cache.modify({
    fields: {
      [fieldName](stored, { storeFieldName, readField, toReference, DELETE }) {
        if (storeFieldName !== listName) return storeFieldName === pageName ? DELETE : stored;
        const from = toReference('ROOT_QUERY');
        const page = readField<StoredConnection>({ fieldName, field, variables: pageVariables, from });
        return page ? { ...page, edges: [...(stored as StoredConnection).edges, ...page.edges] } : stored;
      },
    },
  });
}
