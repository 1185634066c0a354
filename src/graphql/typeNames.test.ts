import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parse, visit } from 'graphql';

/** Types that have the same name in the real service. Many others in `schema/` have a name of our own. */
const fragmentTypes = `
  ActivityFeedEntryNode AppointmentActivity AppointmentNode BarcodeNode BudgetNode ClientInvoiceNode
  ClientOrganizationMemberNode ClientOrganizationNode DispatchActivity EquipmentNode FacilityNode
  InboundVendorInvoiceNode Incident QuoteNode QuoteSetNode QuoteSetOptionApprovalNode QuoteSetOptionNode
  ReviewMetrics ReviewRequestNode TaxonomyNodeNode TavoReviewActivity TroubleshootingActionNode
  TroubleshootingPlanNode TroubleshootingSessionNode UserNode VendorDispatchNode VendorDispatchRequestNode
  VendorMatch VisitReviewRequestNode WorkOrderClientInvoicesApprovalNode WorkOrderEscalationNode
  WorkOrderEscalationReasonType WorkOrderNode WorkOrderNoteNode WorkOrderReviewNode
  WorkOrderTeamMemberAssignmentNode
`.split(/\s+/);

/** Input types whose name is our own. All others have the same name in the real service. */
const ownInputs = ['CyovDataInput', 'PointOfContactInput', 'UploadedPhotoInput', 'WorkOrderImageInput'];

test('fragments and variables use only type names that the real service knows', () => {
  const mistakes: string[] = [];
  for (const name of readdirSync('src', { recursive: true, encoding: 'utf8' })) {
    if (!name.endsWith('.graphql')) continue;
    const file = join('src', name);
    visit(parse(readFileSync(file, 'utf8')), {
      NamedType({ name: { value: type } }, key) {
        if (key === 'typeCondition' && !fragmentTypes.includes(type))
          mistakes.push(`${file} has a fragment on ${type}. Write its fields into the query instead.`);
        if (key !== 'typeCondition' && ownInputs.includes(type))
          mistakes.push(
            `${file} has a variable of type ${type}. Use one for the whole input around it instead.`,
          );
      },
    });
  }
  if (mistakes.length === 0) return;
  throw new Error(`Many type names in schema/ are our own. The real service refuses a whole request that names one:

${mistakes.join('\n')}

If you are sure that the real service has a type with this name, change the lists in this test.`);
});
