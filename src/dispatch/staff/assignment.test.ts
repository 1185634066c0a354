import { type StaffMember, simpleTeamMemberSearch } from './assignment';

const members = [
  ['Joanne', 'Smith'],
  ['Ann', 'Lee'],
  ['Ann', ''],
  ["D'Arcy", 'Wu'],
].map(([firstName, lastName]) => ({ firstName, lastName }) as StaffMember);

test.each([
  ['', ['Joanne Smith', 'Ann Lee', 'Ann ', "D'Arcy Wu"]],
  ['ANN', ['Joanne Smith', 'Ann Lee', 'Ann ']],
  ['ann ', ['Ann Lee', 'Ann ']],
  ['e s', ['Joanne Smith']],
  ['d’a', ["D'Arcy Wu"]],
])('the search for "%s" finds %j', (text, names) => {
  const found = simpleTeamMemberSearch(members, text);
  expect(found.map(({ firstName, lastName }) => `${firstName} ${lastName}`)).toEqual(names);
});
