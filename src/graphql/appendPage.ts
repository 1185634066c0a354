import type { DocumentNode, InMemoryCache, OperationVariables } from '@apollo/client';
import { getMainDefinition } from '@apollo/client/utilities';
import type { FieldNode } from 'graphql';

type StoredConnection = { edges: readonly unknown[] };

type Page = {
  query: DocumentNode;
  /** The query's field that holds the connection. */
  key: string;
  /** The variables of the list's first page. */
  variables: OperationVariables;
  /** The variables of the page to append. */
  pageVariables: OperationVariables;
};

/**
 * Appends a page to its list. Until then, the cache stores the page as a separate result. This writes only the new
 * entries, because writing the whole list again would take longer with each page.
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
