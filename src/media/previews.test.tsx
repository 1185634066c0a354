import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { downloadFile } from '#/platform/downloads';
import { PdfErrorStrings } from '#/strings/PdfErrorStrings';
import { renderPart } from '#/testing/renderPart';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { FileView } from './FileView';
import { PDFScreen } from './PDFScreen';
import { PreviewUnavailableScreen } from './PreviewUnavailableScreen';

jest.mock('#/platform/downloads');

const host = 'https://files.tavo.example';
const errorText = PdfErrorStrings.genericActionError;

const downloaded = () => jest.mocked(downloadFile).mockResolvedValue({ uri: 'file:///x', name: 'x' });

function recordEvents() {
  const log = jest.spyOn(console, 'debug').mockImplementation();
  return () => log.mock.calls.filter(([, event]) => /"File (Downloaded|Deleted)"/.test(event)).length;
}

const press = (label: string) => act(async () => fireEvent.press(screen.getByLabelText(label)));

const [pdf, picture] = ['"Pdf"', '"Image"'];

test.each([
  [`${host}/a/quote.pdf`, pdf],
  [`${host}/a/quote.PDF?next=/b/c.jpg`, pdf],
  [`${host}/a/50%25%20off.pdf#page=2`, pdf],
  [`${host}/a/photo.jpg?name=x.pdf`, picture],
  [`${host}/a/50% off.pdf`, errorText],
  [null, errorText],
])('%s is shown as: %s', async (fileUri, expected) => {
  downloaded();
  renderPart(<FileView fileUri={fileUri} />);
  await waitFor(() => {
    const rendered = JSON.stringify(screen.toJSON());
    expect([pdf, picture, errorText].filter((part) => rendered.includes(part))).toEqual([expected]);
  });
});

test('a file that could not be downloaded is tried again', async () => {
  jest.mocked(downloadFile).mockRejectedValueOnce(new Error('Offline'));
  downloaded();
  renderPart(<FileView fileUri={`${host}/a/quote.pdf`} />);
  fireEvent.press(await screen.findByText('Try again'));
  await waitFor(() => expect(JSON.stringify(screen.toJSON())).toContain(pdf));
});

test('a file that could not be downloaded is not shared', async () => {
  jest.mocked(downloadFile).mockRejectedValue(new Error('Offline'));
  const countEvents = recordEvents();
  const onShare = jest.fn();
  const url = `${host}/a/list.docx`;
  await renderSignedIn('manager', <PreviewUnavailableScreen url={url} fileName="list" onShare={onShare} />);

  await screen.findByText('Preview Unavailable');
  await press('Share');
  expect(screen.getByText(errorText)).toBeTruthy();
  expect(onShare).not.toHaveBeenCalled();
  expect(countEvents()).toBe(0);
});

test('a file is removed once, and stays in sight until that is done', async () => {
  downloaded();
  const countEvents = recordEvents();
  let finish = () => {};
  const onRemove = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  await renderSignedIn(
    'manager',
    <PDFScreen pdf={`${host}/a/quote.pdf`} onRemove={onRemove} useDeleteConfirmation />,
  );

  await screen.findByLabelText('Share');
  await press('Delete');
  await press('Cancel');
  expect(onRemove).not.toHaveBeenCalled();

  await press('Delete');
  await press('Delete File');
  await press('Delete File');
  expect(onRemove).toHaveBeenCalledTimes(1);
  expect(screen.getByLabelText('Share')).toBeTruthy();
  expect(countEvents()).toBe(0);

  await act(async () => finish());
  expect(countEvents()).toBe(1);
});
