import type { WorkOrderFormValues } from '#/workOrderForm/WorkOrderFormContextProvider';

/** The values of the form when the user submits it. The correlation id is the same for all attempts. */
export type WorkOrderFormSubmission = { correlationId: string; formValues: WorkOrderFormValues };

/**
 * Submits a work request. If the user had to choose another timeline first, `closeTimeline` closes the screen for that.
 * Call it after the submission has succeeded.
 */
export type SubmitForm = (submission: WorkOrderFormSubmission, closeTimeline?: () => void) => unknown;
