import { getDocumentAsync } from 'expo-document-picker';
import { Platform } from 'react-native';
import { crashReports } from '#/platform/crashReports';
import { pickFile } from './pickFile';

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));

const uri = 'file:///cache/my%20quote';
const answer = (mimeType: string) =>
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({
    canceled: false,
    assets: [{ uri, name: 'my quote', mimeType, lastModified: 0 }],
  });

test.each([
  ['ios', 'text/plain', 'file:///cache/my quote'],
  ['ios', 'application/pdf', uri],
  ['android', 'text/plain', uri],
] as const)('on %s, a picked file of the type %s has the address %s', async (os, mimeType, expected) => {
  jest.replaceProperty(Platform, 'OS', os);
  answer(mimeType);
  expect(await pickFile()).toEqual({ uri: expected, name: 'my quote', type: mimeType });
});

test("a type that only says that the picker doesn't know the file is left out", async () => {
  answer('application/octet-stream');
  expect((await pickFile())?.type).toBeUndefined();
});

test('if the picker is closed or fails, it returns undefined and its owner is no longer busy', async () => {
  const report = jest.spyOn(crashReports, 'captureException').mockImplementation();
  const onBusy = jest.fn();

  jest.mocked(getDocumentAsync).mockResolvedValueOnce({ canceled: true, assets: null });
  expect(await pickFile(onBusy)).toBeUndefined();
  expect(report).not.toHaveBeenCalled();

  jest.mocked(getDocumentAsync).mockRejectedValueOnce(new Error('No picker'));
  expect(await pickFile(onBusy)).toBeUndefined();
  expect(report).toHaveBeenCalledWith(new Error('No picker'));
  expect(onBusy.mock.calls).toEqual([[true], [false], [true], [false]]);
});
