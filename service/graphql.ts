import { type ExecutionResult, GraphQLError, graphql, Kind, parse, type SelectionSetNode } from 'graphql';
import type { Context } from './context';
import type { Records } from './records';
import { schema } from './schema';
import { findUserByToken } from './signIn';
import type { Fault } from './switches';

export type Operation = { operationName?: string; query: string; variables?: Record<string, unknown> };

/** Whom a request speaks for, or the HTTP status that refuses it. */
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

/** The answer to a mutation that changed nothing: every payload says that it is not `ok`. */
function refuse(query: string): ExecutionResult {
  const operation = parse(query).definitions.find(({ kind }) => kind === Kind.OPERATION_DEFINITION);
  const selections = operation && 'selectionSet' in operation ? operation.selectionSet : undefined;
  return {
    data: mapFields(selections, (_, payload) => mapFields(payload, (name) => (name === 'ok' ? false : null))),
  };
}

const failInPart = ({ data }: ExecutionResult, fields: string[], errors?: Fault['errors']) => ({
  data: { ...data, ...Object.fromEntries(fields.map((field) => [field, null])) },
  errors: errors ?? fields.map((field) => ({ message: 'Internal error.', path: [field] })),
});

export async function execute(operation: Operation, context: Context, fault?: Fault): Promise<unknown> {
  if (fault?.errors && !fault.failedFields) return { data: null, errors: fault.errors };
  if (fault?.ok === false) return refuse(operation.query);
  const result = await graphql({
    schema,
    source: operation.query,
    operationName: operation.operationName,
    variableValues: operation.variables,
    contextValue: context,
  });
  for (const { originalError } of result.errors ?? []) {
    // What a rule refuses is told to the user. Anything else is a fault in the rule.
    if (originalError && !(originalError instanceof GraphQLError)) console.error(originalError);
  }
  return fault?.failedFields ? failInPart(result, fault.failedFields, fault.errors) : result;
}
