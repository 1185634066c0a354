import { type Cache, type DocumentNode, InMemoryCache, type Reference } from '@apollo/client';
import { getMainDefinition } from '@apollo/client/utilities';
import { type FieldNode, Kind, type SelectionNode } from 'graphql';

/** The entry in a response's `extensions` that lists the failed fields of the query. */
export const failedFieldsKey = 'failedFields';

const getKey = ({ alias, name }: FieldNode): string => (alias ?? name).value;

/** Removes unwanted fields from the top level of a query. Fields in fragments stay. */
function withoutFields(query: DocumentNode, isUnwanted: (field: FieldNode) => boolean): DocumentNode {
  const main = getMainDefinition(query);
  const isWanted = (selection: SelectionNode) => selection.kind !== Kind.FIELD || !isUnwanted(selection);
  const selectionSet = { ...main.selectionSet, selections: main.selectionSet.selections.filter(isWanted) };
  return {
    ...query,
    definitions: query.definitions.map((definition) =>
      definition === main ? { ...main, selectionSet } : definition,
    ),
  };
}

/** A cache in which a failed field keeps its earlier value. */
export class AnswerCache extends InMemoryCache {
  override write<Data, Variables extends Record<string, unknown>>(
    options: Cache.WriteOptions<Data, Variables>,
  ): Reference | undefined {
    const failed = (options.extensions as Record<string, unknown> | undefined)?.[failedFieldsKey];
    if (!Array.isArray(failed)) return super.write(options);

    const held = this.getHeldFields();
    const isKept = (field: FieldNode) =>
      failed.includes(getKey(field)) &&
      held.has(
        this.policies.getStoreFieldName({
          typename: 'Query',
          fieldName: field.name.value,
          field,
          variables: options.variables,
        }),
      );
    return super.write({ ...options, query: withoutFields(options.query as DocumentNode, isKept) });
  }

  /** Returns the top-level fields that have a value, by their names in the cache. */
  private getHeldFields(): Set<string> {
    const held = new Set<string>();
    this.modify({
      broadcast: false,
      fields: (value, { storeFieldName }) => {
        if (value !== null) held.add(storeFieldName);
        return value;
      },
    });
    return held;
  }
}
