import { execute } from './graphql';
import { createRecords } from './records';

test('a bug in a resolver is printed, but a refusal is not', async () => {
  const print = jest.spyOn(console, 'error').mockImplementation();
  const records = createRecords();
  const user = records.users[0]!;
  const ask = (query: string, present = records) =>
    execute({ query }, { records: present, user, realUser: user });

  expect(await ask('{ workOrders(orderBy: "colour") { totalCount } }')).toHaveProperty('errors');
  expect(print).not.toHaveBeenCalled();
  await ask('{ workOrders { totalCount } }', { ...records, workOrders: undefined as never });
  expect(print).toHaveBeenCalledWith(expect.any(TypeError));
});

test('texts are stored without the spaces around them, and passwords exactly as typed', async () => {
  const records = createRecords();
  const user = records.users[0]!;
  const send = (query: string, input: object) =>
    execute({ query, variables: { input } }, { records, user, realUser: user });

  const passwords = { oldPassword: user.password, newPassword: ' kettle and fire ' };
  await send('mutation A($input: ChangePasswordArguments!) { changePassword(arguments: $input) { ok } }', {
    userId: user.id,
    ...passwords,
  });
  await send(
    'mutation B($input: UpdateUserProfileMutationInput!) { updateUserProfile(input: $input) { user { id } } }',
    { userId: user.id, firstName: ' May ', email: user.email, phone: '' },
  );
  expect(user).toMatchObject({ password: ' kettle and fire ', firstName: 'May' });
});
