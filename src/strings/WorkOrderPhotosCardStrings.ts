export const WorkOrderPhotosCardStrings = {
  title: 'Photos',
} as const;
