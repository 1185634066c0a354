import { Endpoints } from '#/api/hosts';
import { failNext, getSampleToken } from '#/testing/service';
import { ErrorMessages } from './APIClient';
import { FacilityAPIClient } from './FacilityAPIClient';

jest.mock('#/platform/localFiles', () => ({
  openLocalFile: async (uri: string) => {
    const type = uri.endsWith('.docx') ? 'application/msword' : '';
    const content = `content of ${uri}`;
    return {
      type,
      size: content.length,
      formPart: (name: string, partType: string) => new File([content], name, { type: partType }),
    };
  },
}));

const host = 'http://localhost:4000';
const createClient = () => new FacilityAPIClient(host, getSampleToken('manager'));

test('a stored file can be read again, with its type', async () => {
  const file = await createClient().uploadFile('file:///docs/offer.docx', '50% off.docx');
  expect(file).toMatchObject({ fileName: '50% off.docx', fileType: 'application/msword', fileSize: 34 });

  const stored = await fetch(file.url);
  expect(stored.headers.get('Content-Type')).toBe('application/msword');
  expect(await stored.text()).toBe('content of file:///docs/offer.docx');
});

test("photos keep their order, and a dot in a folder's name is no extension", async () => {
  const uris = ['file:///a/one.png', 'file:///v1.2/two'];
  const photos = await createClient().uploadMultipleFiles(Endpoints.image, uris);
  const types = await Promise.all(
    photos.map(async ({ url }) => (await fetch(url)).headers.get('Content-Type')),
  );
  expect(types).toEqual(['image/png', 'image/jpg']);
});

test('a refused upload is reported and fails with its text', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  await failNext({ operation: '/_storage/', status: 403 });
  await expect(createClient().uploadImage('file:///a.jpg')).rejects.toThrow(
    ErrorMessages.PHOTO_UPLOAD_FAILED,
  );
  expect(warn.mock.calls[0]?.[2]).toMatchObject({ 'relative key': expect.stringContaining('files/') });
});

test('a failed request tells status and reply', async () => {
  await expect(new FacilityAPIClient(host, '').login('manager', 'wrong', 'iOS', null)).rejects.toMatchObject({
    status: 400,
    data: { code: 'login_info_error' },
  });
  await failNext({ operation: '/api/saml/login/', drop: true });
  await expect(createClient().checkSSOUsername('sso')).rejects.toMatchObject({ status: undefined });
});
