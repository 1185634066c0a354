import { openLocalFile } from './localFiles';

const mockFiles = ['file:///docs/50%25%20off.docx', 'file:///docs/a%20b.pdf'];

jest.mock('expo-file-system', () => ({
  File: function File(uri: string) {
    return { uri, type: uri, exists: mockFiles.includes(uri) };
  },
}));

// The file's own address stands in for its type, to show which one was opened.
test.each([
  ['file:///docs/50% off.docx', mockFiles[0]],
  ['file:///docs/50%25%20off.docx', mockFiles[0]],
  ['file:///docs/a%20b.pdf', mockFiles[1]],
  ['/docs/a b.pdf', mockFiles[1]],
])('finds the file at %s', async (uri, found) => {
  expect((await openLocalFile(uri)).type).toBe(found);
});

test('says so when there is no file', async () => {
  await expect(openLocalFile('file:///docs/gone.pdf')).rejects.toThrow('There is no file');
});
