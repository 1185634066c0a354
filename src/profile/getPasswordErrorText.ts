import { collectTexts } from '#/api/collectTexts';
import { getValidationErrors } from '#/graphql/getValidationErrors';

/** Returns the service's messages about the passwords, or an empty text if there are none. */
export function getPasswordErrorText(error: unknown): string {
  const messages = getValidationErrors(error).flatMap(({ old_password, new_password }) => {
    const texts = collectTexts(old_password);
    return texts.length > 0 ? texts : collectTexts(new_password);
  });
  return messages.join(' ');
}
