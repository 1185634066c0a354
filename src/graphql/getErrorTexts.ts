import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { collectTexts } from '#/api/collectTexts';

/** Returns the service's messages: for each error, those of its fields or, if there are none, its own. */
export const getErrorTexts = (error: unknown): string[] =>
  CombinedGraphQLErrors.is(error)
    ? error.errors.flatMap(({ message, extensions }) => {
        const texts = Object.values(extensions?.fields ?? {}).flatMap(collectTexts);
        return texts.length > 0 ? texts : collectTexts(message);
      })
    : [];

/** Returns the service's reason for a failure. If there is none, returns the other text. */
export const getReason = (error: unknown, otherwise: string): string =>
  getErrorTexts(error).join(' ') || otherwise;
