/** The fields that describe an issue. They are saved together, because otherwise they could contradict each other. */
export const issueFields = [
  'serviceCategory',
  'equipmentId',
  'symptomId',
  'taxonomyNodeId',
  'title',
] as const;
