import { taxonomyNodes } from '../data/issueTrees';
import { troubleshootingPlans } from '../data/troubleshooting';
import { createId } from '../globalId';
import type { Records } from '../records';
import type { Resolvers } from '../schema.generated';

type Reading = { troubleshootingSessionId: string; troubleshootingActionId: string };

/** Whether the session that the user reads contains the tip. */
const isReading = (reading: Reading, { troubleshootingSessions }: Records): boolean =>
  troubleshootingSessions
    .find(({ id }) => id === reading.troubleshootingSessionId)
    ?.actions.some(({ id }) => id === reading.troubleshootingActionId) ?? false;

export const troubleshootingResolvers: Resolvers = {
  Query: {
    determineTroubleshootingPlan(_, { taxonomyId, equipmentCategoryId }, { records }) {
      const type = records.equipmentTypes.find(({ id }) => id === equipmentCategoryId);
      const node = taxonomyNodes.find(({ id }) => id === taxonomyId) ?? type?.taxonomyNode;
      return { troubleshootingPlan: troubleshootingPlans.find(({ place }) => place === node?.name) ?? null };
    },
  },
  Mutation: {
    createTroubleshootingSession(_, { input }, { records }) {
      const plan = troubleshootingPlans.find(({ id }) => id === input.troubleshootingPlanId);
      if (!plan) return null;
      const actions = plan.steps.map((troubleshootingStep) => ({
        id: createId('TroubleshootingAction'),
        troubleshootingStep,
      }));
      const troubleshootingSession = { id: createId('TroubleshootingSession'), actions };
      records.troubleshootingSessions.push(troubleshootingSession);
      return { troubleshootingSession };
    },
    updateTroubleshootingAction: (_, { input }, { records }) => ({ ok: isReading(input, records) }),
    completeTroubleshootingSession: (_, { input }, { records }) => ({ ok: isReading(input, records) }),
  },
};
