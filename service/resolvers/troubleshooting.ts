import { taxonomyNodes } from '../data/issueTrees';
import { troubleshootingPlans } from '../data/troubleshooting';
import { createId } from '../globalId';
import type { Resolvers } from '../schema.generated';

export const troubleshootingResolvers: Resolvers = {
  Query: {
    determineTroubleshootingPlan(_, { taxonomyId, equipmentCategoryId }, { records }) {
      const type = records.equipmentTypes.find(({ id }) => id === equipmentCategoryId);
      const node = taxonomyNodes.find(({ id }) => id === taxonomyId) ?? type?.taxonomyNode;
      return { troubleshootingPlan: troubleshootingPlans.find(({ place }) => place === node?.name) ?? null };
    },
  },
  Mutation: {
    createTroubleshootingSession(_, { input }) {
      const plan = troubleshootingPlans.find(({ id }) => id === input.troubleshootingPlanId);
      if (!plan) return null;
      const actions = plan.steps.map((troubleshootingStep) => ({
        id: createId('TroubleshootingAction'),
        troubleshootingStep,
      }));
      return { troubleshootingSession: { id: createId('TroubleshootingSession'), actions } };
    },
    updateTroubleshootingAction: () => ({ ok: true }),
    completeTroubleshootingSession: () => ({ ok: true }),
  },
};
