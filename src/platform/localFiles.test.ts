import { openLocalFile } from './localFiles';

const mockFiles = ['file:///docs/50%25%20off.docx', 'file:///docs/a%20b.pdf', 'file:///docs/no%231.pdf'];

jest.mock('expo-file-system', () => ({
  File: function File(uri: string) {
    return { uri, type: uri, exists: mockFiles.includes(uri) };
  },
}));

jest.mock('expo-media-library/legacy', () => ({
  getAssetInfoAsync: async (id: string) => ({ localUri: id === '42/L0/001' && `${mockFiles[1]}#YnBsaXN0` }),
}));

// The file's own address stands in for its type, to show which one was opened.
test.each([
  ['file:///docs/50% off.docx', mockFiles[0]],
  ['file:///docs/50%25%20off.docx', mockFiles[0]],
  ['file:///docs/a%20b.pdf', mockFiles[1]],
  ['/docs/a b.pdf', mockFiles[1]],
  ['ph://42/L0/001', mockFiles[1]],
  ['file:///docs/no%231.pdf', mockFiles[2]],
])('finds the file at %s', async (uri, found) => {
  expect((await openLocalFile(uri)).type).toBe(found);
});

test('says so when there is no file', async () => {
  await expect(openLocalFile('file:///docs/gone.pdf')).rejects.toThrow('There is no file');
});
