import { shareAsync } from 'expo-sharing';
import { shareDownload } from './downloads';

jest.mock('expo-sharing', () => ({ shareAsync: jest.fn() }));

test.each([
  ['IMG_1.MOV', {}],
  ['Report 12.06.2026', { mimeType: 'application/pdf' }],
  ['Report', { mimeType: 'application/pdf' }],
])('an iPhone shares "%s" with one ending', async (name, options) => {
  await shareDownload({ uri: `file:///downloads/${name}`, name }, 'application/pdf');
  expect(shareAsync).toHaveBeenLastCalledWith(`file:///downloads/${name}`, options);
});
