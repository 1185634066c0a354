import {
  defaultFieldResolver,
  type ExecutionResult,
  GraphQLError,
  type GraphQLField,
  type GraphQLResolveInfo,
  graphql,
  isObjectType,
  Kind,
  parse,
  type SelectionSetNode,
} from 'graphql';
import type { Context } from './context';
import type { Records } from './records';
import { schema } from './schema';
import { findUserByToken } from './signIn';
import type { Fault } from './switches';

export type Operation = { operationName?: string; query: string; variables?: Record<string, unknown> };

/** Returns the context for the user who sent a request, or the HTTP status that refuses it. */
export function identify(records: Records, headers: Headers): Context | 401 | 403 {
  const token = headers.get('Authorization')?.replace('Token ', '') ?? '';
  const realUser = findUserByToken(records, token);
  if (!realUser) return 401;

  const impersonatedId = headers.get('X-Impersonate');
  if (!impersonatedId) return { records, realUser, user: realUser };
  const user = records.users.find(({ id }) => id === impersonatedId);
  return realUser.canImpersonate && user ? { records, realUser, user } : 403;
}

const mapFields = (
  selections: SelectionSetNode | undefined,
  value: (name: string, own?: SelectionSetNode) => unknown,
) =>
  Object.fromEntries(
    (selections?.selections ?? []).flatMap((field) =>
      field.kind === Kind.FIELD
        ? [[(field.alias ?? field.name).value, value(field.name.value, field.selectionSet)]]
        : [],
    ),
  );

const getOwnSelections = (query: string): SelectionSetNode | undefined => {
  const operation = parse(query).definitions.find(({ kind }) => kind === Kind.OPERATION_DEFINITION);
  return operation && 'selectionSet' in operation ? operation.selectionSet : undefined;
};

/** The response to a refused mutation. In every payload, `ok` is false and all other fields are null. */
const refuse = (query: string): ExecutionResult => ({
  data: mapFields(getOwnSelections(query), (_, payload) =>
    mapFields(payload, (name) => (name === 'ok' ? false : null)),
  ),
});

const getFieldPath = ({ prev, key }: GraphQLResolveInfo['path']): string => {
  const parent = prev ? getFieldPath(prev) : '';
  if (typeof key === 'number') return parent;
  return parent ? `${parent}.${key}` : key;
};

/** Makes a field fail or return another value if a test asks for it. */
function obeyTests(field: GraphQLField<unknown, Context>): void {
  const { resolve = defaultFieldResolver } = field;
  field.resolve = (source, args, context, info) => {
    const { failedFields = [], values = {} } = context;
    const path = getFieldPath(info.path);
    if (info.path.prev && failedFields.includes(path)) throw new GraphQLError('Internal error.');
    return path in values ? values[path] : resolve(source, args, context, info);
  };
}

for (const type of Object.values(schema.getTypeMap())) {
  if (isObjectType(type)) Object.values(type.getFields()).forEach(obeyTests);
}

/**
 * Sets some of the operation's top-level fields to null in the response. A mutation has still changed the
 * data.
 */
const leaveOut = ({ data, errors = [] }: ExecutionResult, fields: string[], reasons?: Fault['errors']) => ({
  data: { ...data, ...Object.fromEntries(fields.map((field) => [field, null])) },
  errors: [...errors, ...(reasons ?? fields.map((field) => ({ message: 'Internal error.', path: [field] })))],
});

/** Removes spaces around all texts except passwords, so that the service stores them trimmed. */
const trimTexts = (variables: Operation['variables'] = {}): Record<string, unknown> =>
  JSON.parse(JSON.stringify(variables), (key, value) =>
    typeof value === 'string' && !key.endsWith('Password') ? value.trim() : value,
  );

export async function execute(operation: Operation, context: Context, fault?: Fault): Promise<unknown> {
  if (fault?.ok === false) return refuse(operation.query);

  const [ownField] = Object.keys(mapFields(getOwnSelections(operation.query), () => null));
  const errors = fault?.errors?.map((error) => ({ path: [ownField], ...error })) as Fault['errors'];
  if (errors && !fault?.failedFields) return { data: null, errors };

  const failedFields = fault?.failedFields ?? [];
  const result = await graphql({
    schema,
    source: operation.query,
    operationName: operation.operationName,
    variableValues: trimTexts(operation.variables),
    contextValue: { ...context, failedFields, values: fault?.values },
  });
  for (const { originalError } of result.errors ?? []) {
    // A GraphQLError is a refusal that users may read. Any other error is a bug in a resolver.
    if (originalError && !(originalError instanceof GraphQLError)) console.error(originalError);
  }
  const ownFields = failedFields.filter((field) => !field.includes('.'));
  return fault?.failedFields ? leaveOut(result, ownFields, errors) : result;
}
