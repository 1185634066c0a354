import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ExceptionStrings } from '#/strings/ExceptionStrings';
import { renderSignedIn } from '#/testing/renderSignedIn';
import { failNext, getServiceLog } from '#/testing/service';
import { createRecords } from '../../../service/records';
import { CompleteWorkOrderScreen } from './CompleteWorkOrderScreen';

jest.mock('#/media/pickFile', () => ({
  pickFile: async () => ({ uri: 'file:///invoice.pdf', name: 'invoice.pdf' }),
}));

const press = async (text: string) => fireEvent.press(await screen.findByText(text));

const getSent = async (operation: string) =>
  (await getServiceLog()).filter((entry) => entry.operation === operation);

async function attachInvoice() {
  const workOrder = createRecords().workOrders.find(({ status }) => status === 'NOT_YET_COMPLETED')!;
  await renderSignedIn('manager', <CompleteWorkOrderScreen workOrderId={workOrder.id} />);
  await press('Yes');
  await press('Upload Invoice');
  await screen.findByText('invoice.pdf');
}

test('lost answers complete nothing twice, and add the invoice once', async () => {
  // Here is nothing to go back to.
  const back = jest.spyOn(console, 'error').mockImplementation(() => {});
  await attachInvoice();
  await failNext({ operation: 'ForceWorkOrderCompletion', drop: 'afterwards' });
  await failNext({ operation: 'UploadVendorInvoice', drop: 'afterwards' });

  await press('Update Status');
  await screen.findByText(ExceptionStrings.genericActionError);
  expect(await getSent('UploadVendorInvoice')).toEqual([]);
  await press('Update Status');
  await waitFor(async () => expect((await getSent('UploadVendorInvoice')).length).toBe(1));
  await screen.findByText(ExceptionStrings.genericActionError);
  await press('Update Status');

  await waitFor(() => expect(back).toHaveBeenCalled());
  expect((await getSent('ForceWorkOrderCompletion')).length).toBe(1);
  expect((await getSent('UploadVendorInvoice')).length).toBe(1);
});

test('a work order that is completed already is not completed again for the sake of its invoice', async () => {
  await attachInvoice();
  await failNext({ operation: 'UploadVendorInvoice', errors: [{ message: 'The storage is full.' }] });
  await press('Update Status');
  await screen.findByText('The storage is full.');
  await press('Update Status');

  await waitFor(async () => expect((await getSent('UploadVendorInvoice')).length).toBe(2));
  expect((await getSent('ForceWorkOrderCompletion')).length).toBe(1);
});
