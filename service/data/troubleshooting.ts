import { globalId } from '../globalId';

type Tip = [text: string, link?: string];

/** Tips by the name of the issue tree's node that they are for. */
const tips: Record<string, Tip[]> = {
  Cooler: [
    ['Check that the door closes all the way, and that nothing keeps it open.'],
    [
      'Pull the plug, brush the dust off the condenser coil, and plug it in again.',
      'https://help.tavo.example/condenser-coil',
    ],
    ['Make sure that no box stands in front of the fan inside.'],
  ],
  'Ice machine': [['Open the water valve behind the machine all the way, and wait for twenty minutes.']],
};

/** Steps that users can try before they ask a vendor. */
export const troubleshootingPlans = Object.entries(tips).map(([place, steps], plan) => ({
  id: globalId('TroubleshootingPlan', plan + 1),
  place,
  steps: steps.map(([stepDescription, supportLink = null], order) => ({
    id: globalId('TroubleshootingStep', plan * 10 + order + 1),
    stepDescription,
    order,
    supportLink,
  })),
}));
