import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { collectTexts } from '#/api/collectTexts';
import { ExceptionStrings } from '#/strings/ExceptionStrings';

/** What the service objects to in the passwords, one message for each of its errors. */
export function getPasswordErrorText(error: unknown): string {
  const errors = CombinedGraphQLErrors.is(error) ? error.errors : [];
  const messages = errors.flatMap(({ extensions }) => {
    if (extensions?.code !== 'ValidationError') return [];
    const fields = extensions.fields as Record<string, unknown> | undefined;
    const texts = collectTexts(fields?.old_password);
    return texts.length > 0 ? texts : collectTexts(fields?.new_password);
  });
  return messages.join(' ') || ExceptionStrings.genericActionError;
}
