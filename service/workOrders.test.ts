import { differenceInDays } from 'date-fns/differenceInDays';
import { WorkOrderHoldReason, WorkOrderStatus } from '#/graphql/schema.generated';
import { daysAgo } from './clock';
import { execute } from './graphql';
import { createRecords } from './records';

type Connection = {
  totalCount: number;
  pageInfo: { endCursor: string; hasNextPage: boolean };
  edges: { node: { id: string } }[];
};

/** Sends requests as one of the sample users. */
function signIn(username: string, records = createRecords()) {
  const user = records.users.find((candidate) => candidate.username === username)!;
  const ask = async <Data>(query: string): Promise<Data> => {
    const result = await execute({ query }, { records, user, realUser: user });
    expect(result).not.toHaveProperty('errors');
    return (result as { data: Data }).data;
  };
  const list = async (field: string) => {
    const selection = 'totalCount pageInfo { endCursor hasNextPage } edges { node { id } }';
    return (await ask<{ list: Connection }>(`{ list: ${field} { ${selection} } }`)).list;
  };
  const count = async (field: string) => (await list(field)).totalCount;
  return { ask, list, count, records, organization: user.clientMemberships[0]?.client };
}

const followUps =
  'activityType_In: [SOURCING_PARTS, TAVO_REVIEW, SCHEDULING], reviewType_In: [FINDING_QUOTE], isInProgress: true, isSnoozed: false';

test.each([
  ['workOrders(first: 2, clientStatus_In: [ASSIGNED_TO_TEAM_MEMBER])'],
  [
    'workOrders(first: 2, clientStatus_In: [TRIAGE], orderBy: "-overtime_approved,-critical_categories,-created_at")',
  ],
  [
    'workOrders(first: 2, onHold: true, holdReason_In: [AWAITING_QUOTE_APPROVAL_FROM_CLIENT], isCancelled: false)',
  ],
  [
    'workOrders(first: 2, clientStatus_In: [INVOICED], needsPayment: true, isDisputed: false, invoicesApproved: false)',
  ],
  [
    'workOrders(first: 2, clientStatus_In: [INVOICED], needsPayment: true, isDisputed: false, invoicesApproved: true)',
  ],
  ['workOrders(first: 2, isOverdueForCompletion: true, isSnoozed: false)'],
  ['activities(first: 2, activityType_In: [CHOOSE_VENDOR], isInProgress: true)'],
  [`activities(first: 2, ${followUps}, orderBy: "-overtime_approved,-critical_categories,started_at")`],
  ['internalRequests(first: 2, hasIncompleteTasks: true, excludeDismissed: true)'],
  ['workOrderEscalations(first: 2, isDismissed: false)'],
  [`appointments(first: 2, hasOutcome: false, startsAtGte: "${new Date().toISOString()}")`],
  ['budgets(first: 2, isActive: true)'],
])('the manager has entries in %s, and its pages contain every entry once', async (field) => {
  const { list } = signIn('manager');
  let page = await list(field);
  const { totalCount } = page;
  const ids = page.edges.map(({ node }) => node.id);
  while (page.pageInfo.hasNextPage) {
    page = await list(field.replace('first: 2', `first: 2, after: "${page.pageInfo.endCursor}"`));
    ids.push(...page.edges.map(({ node }) => node.id));
  }
  expect(totalCount).toBeGreaterThan(0);
  expect(new Set(ids).size).toBe(totalCount);
  expect(ids).toHaveLength(totalCount);
});

test('the sample data has every status, every hold reason and follow-ups of different ages', async () => {
  const { records, ask } = signIn('manager');
  const statuses = new Set(records.workOrders.map(({ status }) => status));
  expect([...statuses, 'CANCELLED'].sort()).toEqual(Object.values(WorkOrderStatus).sort());
  const holdReasons = new Set(records.workOrders.flatMap(({ holdReason }) => holdReason ?? []));
  expect([...holdReasons].sort()).toEqual(Object.values(WorkOrderHoldReason).sort());

  type FollowUps = { activities: { edges: { node: { startedAt: string } }[] } };
  const { activities } = await ask<FollowUps>(
    `{ activities(${followUps}) { edges { node { startedAt } } } }`,
  );
  const idleDays = activities.edges.map(({ node }) => differenceInDays(new Date(), node.startedAt));
  expect(idleDays).toEqual(expect.arrayContaining([0, 1, 7, 8]));
});

test('whatever a work order waits for after a visit, it appears among the follow-ups', async () => {
  const { ask, count, records } = signIn('manager');
  const overdue = records.workOrders.find(({ title }) => title.includes('Office is stuffy'))!;
  const before = await count(`activities(${followUps})`);
  for (const start of [
    'startFindingQuoteActivity(input: { ID }) { quoteSet { id } }',
    'startSourcingPartsActivity(input: { ID }) { ok }',
    'startSchedulingActivity(input: { ID, force: true }) { ok }',
  ]) {
    await ask(`mutation { ${start.replace('ID', `workOrder: "${overdue.id}"`)} }`);
    expect(await count(`activities(${followUps})`)).toBe(before + 1);
  }
});

test("a completed or cancelled work order can't start to wait for anything", async () => {
  const { ask, records } = signIn('manager');
  for (const end of ['completedOn', 'cancelledOn'] as const) {
    const ended = records.workOrders.find(({ title }) => title.includes('Office is stuffy'))!;
    Object.assign(ended, { completedOn: null, cancelledOn: null, [end]: daysAgo(0) });
    const input = `workOrder: "${ended.id}"`;
    const visit = `appointment: "${ended.appointment!.id}", images: [], facilityManagerName: ""`;
    expect(
      await ask(`mutation {
        startSiteVisitActivity(input: { ${input}, ${visit} }) { ok }
        startSourcingPartsActivity(input: { ${input} }) { ok }
        startSchedulingActivity(input: { ${input}, force: true }) { ok }
      }`),
    ).toEqual({
      startSiteVisitActivity: { ok: false },
      startSourcingPartsActivity: { ok: false },
      startSchedulingActivity: { ok: false },
    });
  }
});

test('a missing or empty filter lets everything pass, and a review type filters only reviews', async () => {
  const { count } = signIn('manager');
  const all = await count('workOrders');
  expect(await count('workOrders(facility_In: [], status_In: [], query: "", serviceCategory: null)')).toBe(
    all,
  );
  expect(await count('workOrders(facility_In: ["unknown"])')).toBe(0);

  const reviews = await count('activities(activityType_In: [TAVO_REVIEW])');
  const quotes = await count('activities(activityType_In: [TAVO_REVIEW], reviewType_In: [FINDING_QUOTE])');
  const both = await count(
    'activities(activityType_In: [TAVO_REVIEW, SCHEDULING], reviewType_In: [FINDING_QUOTE])',
  );
  expect(quotes).toBeLessThan(reviews);
  expect(both).toBe(quotes + (await count('activities(activityType_In: [SCHEDULING])')));
});

test('search finds work orders by words from their code, title, facility and vendor', async () => {
  const { records, list } = signIn('manager');
  const wanted = records.workOrders.find(({ title }) => title.includes('Leak above table 12'))!;
  const ids = async (query: string) =>
    (await list(`workOrders(query: ${JSON.stringify(query)})`)).edges.map(({ node }) => node.id);
  expect(await ids(wanted.code.toLowerCase())).toEqual([wanted.id]);
  expect(await ids('leak handy  OLD city')).toEqual([wanted.id]);
  expect(await ids('leak lakeside')).toEqual([]);
});

test('a cancelled work order leaves the lists by status, but search still finds it', async () => {
  const { records, count } = signIn('manager');
  const triage = 'workOrders(clientStatus_In: [TRIAGE])';
  const before = await count(triage);
  const workOrder = records.workOrders.find(
    ({ status, cancelledOn }) => status === 'CLIENT_TRIAGE' && !cancelledOn,
  )!;
  workOrder.cancelledOn = daysAgo(0);
  expect(await count(triage)).toBe(before - 1);
  expect(await count(`workOrders(query: "${workOrder.code}")`)).toBe(1);
});

test('a snoozed entry leaves its list until the snooze ends', async () => {
  const { ask, list, count, records } = signIn('manager');
  const field = `activities(${followUps})`;
  const { totalCount, edges } = await list(field);
  const { id } = edges[0]!.node;
  const snooze = (visibleAt: string) =>
    `mutation { snooze(input: { entityId: "${id}", visibleAt: "${visibleAt}" }) { ok } }`;

  expect(await ask(snooze(daysAgo(-7)))).toEqual({ snooze: { ok: true } });
  expect(await count(field)).toBe(totalCount - 1);
  await ask(snooze(daysAgo(1)));
  expect(await count(field)).toBe(totalCount);

  expect(await signIn('regional', records).ask(snooze(daysAgo(-7)))).toEqual({ snooze: { ok: false } });
  expect(await count(field)).toBe(totalCount);
});

type Flags = Record<string, boolean>;

test('permissions depend on the role of the user and on the work order', async () => {
  const records = createRecords();
  const mayDo = async (username: string, title: string) => {
    const { ask, organization } = signIn(username, records);
    const { code } = records.workOrders.find((workOrder) => workOrder.title.includes(title))!;
    const data = await ask<{ organization: Flags; workOrders: { edges: { node: Flags }[] } }>(`{
      organization: clientOrganization(id: "${organization!.id}") { submit: can(perform: SUBMIT_WORK_ORDER) }
      workOrders(query: "${code}") { edges { node {
        approve: can(perform: APPROVE_INVOICES)
        pay: can(perform: PAY_INVOICES)
        dispute: can(perform: DISPUTE_INVOICES)
        cancel: can(perform: CANCEL_JOB)
        support: can(perform: ESCALATE)
      } } }
    }`);
    const flags: Flags = { ...data.organization, ...data.workOrders.edges[0]!.node };
    return Object.keys(flags).filter((name) => flags[name]);
  };
  expect(await mayDo('manager', 'Reach-in freezer ices up')).toEqual([
    'submit',
    'approve',
    'dispute',
    'support',
  ]);
  expect(await mayDo('manager', 'Flat-top grill')).toEqual(['submit', 'pay', 'dispute', 'support']);
  expect(await mayDo('manager', 'Banquette')).toEqual(['submit', 'support']);
  expect(await mayDo('manager', 'Ice machine')).toEqual(['submit', 'cancel', 'support']);
  // Support has already been requested.
  expect(await mayDo('manager', 'Leak above table 12')).toEqual(['submit', 'cancel']);
  expect(await mayDo('requester', 'Reach-in freezer ices up')).toEqual([]);
  expect(await mayDo('technician', 'Ice machine')).toEqual([]);
});

test('users see only records of their own organizations, and only their own reviews', async () => {
  const fields = [
    'workOrders',
    'reviewRequests',
    'visitReviewRequests',
    'dailyMenuIncidents(statusFilter: [ONGOING])',
  ];
  const counts = async (username: string) => {
    const { ask } = signIn(username);
    const selection = fields.map((field, index) => `field${index}: ${field} { totalCount }`).join(' ');
    return Object.values(await ask<Record<string, Connection>>(`{ ${selection} }`)).map(
      ({ totalCount }) => totalCount,
    );
  };
  const all = createRecords().workOrders.length;
  const [ofBakeries = 0] = await counts('regional');
  expect(ofBakeries).toBeGreaterThan(0);
  expect(await counts('nobody')).toEqual([0, 0, 0, 0]);
  expect(await counts('regional')).toEqual([ofBakeries, 0, 0, 0]);
  expect(await counts('manager')).toEqual([all - ofBakeries, 1, 0, 12]);
  expect(await counts('reviewer')).toEqual([all - ofBakeries, 2, 1, 12]);
});

test('the samples repeat up to the number of work orders that a test asks for', async () => {
  expect(await signIn('manager', createRecords({ workOrders: 0 })).count('workOrders')).toBe(0);
  const { records, list } = signIn('manager', createRecords({ workOrders: 2000 }));
  const newest = await list('workOrders(first: 20, orderBy: "-raised_on")');
  expect(newest.totalCount).toBe(2000);
  expect(newest.edges[0]!.node.id).toBe(createRecords().workOrders[0]!.id);
  expect(new Set(records.workOrders.map(({ code }) => code)).size).toBe(records.workOrders.length);
});
