/** What a work order is about: saved one without the other, they would contradict each other. */
export const issueFields = [
  'serviceCategory',
  'equipmentId',
  'symptomId',
  'taxonomyNodeId',
  'title',
] as const;
