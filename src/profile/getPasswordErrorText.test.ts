import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { ExceptionStrings } from '#/strings/ExceptionStrings';
import { getPasswordErrorText } from './getPasswordErrorText';

const refusal = (fields?: Record<string, unknown>, code = 'ValidationError') => ({
  message: 'Invalid input.',
  extensions: { code, fields },
});

const getText = (...errors: ReturnType<typeof refusal>[]) =>
  getPasswordErrorText(new CombinedGraphQLErrors({ errors }));

test("the service's messages are joined, one for each error, the old password's first", () => {
  expect(getText(refusal({ new_password: 'Too short.' }), refusal({ old_password: 'Wrong.' }))).toBe(
    'Too short. Wrong.',
  );
  expect(getText(refusal({ new_password: 'Too short.', old_password: 'Wrong.' }))).toBe('Wrong.');
  expect(getText(refusal({ new_password: ['Too short.', 'Too common.'], old_password: [] }))).toBe(
    'Too short. Too common.',
  );
});

test('everything else is a failure without a reason', () => {
  const { genericActionError } = ExceptionStrings;
  expect(getText(refusal({ email: 'Taken.' }), refusal())).toBe(genericActionError);
  expect(getText(refusal({ old_password: 'Wrong.' }, 'Other'))).toBe(genericActionError);
  expect(getPasswordErrorText(new TypeError('Network request failed'))).toBe(genericActionError);
});
