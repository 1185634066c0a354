import { CombinedGraphQLErrors } from '@apollo/client/errors';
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

test('returns an empty text for all other errors', () => {
  expect(getText(refusal({ email: 'Taken.' }), refusal())).toBe('');
  expect(getText(refusal({ old_password: 'Wrong.' }, 'Other'))).toBe('');
  expect(getPasswordErrorText(new TypeError('Network request failed'))).toBe('');
});
