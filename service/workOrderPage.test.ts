import { print } from 'graphql';
import { FetchWorkOrderDetailsDataDocument } from '#/workOrders/details/fetchWorkOrderDetailsData.generated';
import { Facility_WorkOrderScreen_GetWorkOrderDocument } from '#/workOrders/page/WorkOrderScreen.generated';
import { execute } from './graphql';
import { createRecords } from './records';

test('every work order can be opened', async () => {
  const records = createRecords();
  const user = records.users.find(({ username }) => username === 'manager')!;
  const workOrders = records.workOrders.filter(
    ({ facility }) => facility.clientOrganization === user.clientMemberships[0]!.client,
  );
  for (const { id } of workOrders) {
    for (const document of [
      Facility_WorkOrderScreen_GetWorkOrderDocument,
      FetchWorkOrderDetailsDataDocument,
    ]) {
      const body = { query: print(document), variables: { id, workOrderId: id } };
      const answer = await execute(body, { records, user, realUser: user });
      expect(answer).toEqual({ data: expect.objectContaining({ workOrder: expect.anything() }) });
    }
  }
});
