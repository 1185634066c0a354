import { CombinedGraphQLErrors } from '@apollo/client/errors';

/** Returns the invalid fields of each validation error, with the service's texts. `collectTexts` extracts these. */
export const getValidationErrors = (error: unknown): Record<string, unknown>[] =>
  CombinedGraphQLErrors.is(error)
    ? error.errors
        .filter(({ extensions }) => extensions?.code === 'ValidationError')
        .map(({ extensions }) => (extensions?.fields ?? {}) as Record<string, unknown>)
    : [];
