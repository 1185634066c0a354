import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { ExceptionStrings } from '#/strings/ExceptionStrings';
import { getPasswordErrorText } from './getPasswordErrorText';

const refusal = (fields?: Record<string, unknown>, code = 'ValidationError') => ({
  message: 'Invalid input.',
  extensions: { code, fields },
});

const getText = (...errors: ReturnType<typeof refusal>[]) =>
  getPasswordErrorText(new CombinedGraphQLErrors({ errors }));

test('joins the messages of all errors, but a message about the old password hides the others of its error', () => {
  expect(getText(refusal({ new_password: 'Too short.' }), refusal({ old_password: 'Wrong.' }))).toBe(
    'Too short. Wrong.',
  );
  expect(getText(refusal({ new_password: 'Too short.', old_password: 'Wrong.' }))).toBe('Wrong.');
  expect(getText(refusal({ new_password: ['Too short.', 'Too common.'], old_password: [] }))).toBe(
    'Too short. Too common.',
  );
});

test('returns a general text for all other errors', () => {
  const { genericActionError } = ExceptionStrings;
  expect(getText(refusal({ email: 'Taken.' }), refusal())).toBe(genericActionError);
  expect(getText(refusal({ old_password: 'Wrong.' }, 'Other'))).toBe(genericActionError);
  expect(getPasswordErrorText(new TypeError('Network request failed'))).toBe(genericActionError);
});
