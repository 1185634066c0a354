import type { WorkOrderFormValues } from '#/workOrderForm/WorkOrderFormContextProvider';

/** A finished request, as the review hands it over. */
export type WorkOrderFormSubmission = { correlationId: string; formValues: WorkOrderFormValues };

/**
 * Sends a finished request. Where the user had to choose another timeline first, `closeTimeline` closes the screen
 * on which they did, once the request is through.
 */
export type SubmitForm = (submission: WorkOrderFormSubmission, closeTimeline?: () => void) => unknown;
