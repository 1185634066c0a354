import { collectTexts } from '#/api/collectTexts';
import { getValidationErrors } from '#/graphql/getValidationErrors';
import { ExceptionStrings } from '#/strings/ExceptionStrings';

/** What the service objects to in the passwords, the old one first. */
export function getPasswordErrorText(error: unknown): string {
  const messages = getValidationErrors(error).flatMap(({ old_password, new_password }) => {
    const texts = collectTexts(old_password);
    return texts.length > 0 ? texts : collectTexts(new_password);
  });
  return messages.join(' ') || ExceptionStrings.genericActionError;
}
