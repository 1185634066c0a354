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
