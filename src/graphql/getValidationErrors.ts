import { CombinedGraphQLErrors } from '@apollo/client/errors';

/** What the service objects to in what it was sent, field by field, for each of its errors; see `collectTexts`. */
export const getValidationErrors = (error: unknown): Record<string, unknown>[] =>
  CombinedGraphQLErrors.is(error)
    ? error.errors
        .filter(({ extensions }) => extensions?.code === 'ValidationError')
        .map(({ extensions }) => (extensions?.fields ?? {}) as Record<string, unknown>)
    : [];
