import { useRef } from 'react';
import { useToast } from '#/components/feedback/ToastProvider';
import { WorkOrderPermission, WorkOrderRequestType } from '#/graphql/schema.generated';
import type { StoredPhoto } from '#/media/storedPhoto';
import { type Ask, ChangeRefused, type Send } from '#/screen/changeRequests';
import { isAllowed } from '#/screen/isAllowed';
import { useLocale } from '#/session/MeProvider';
import { ChangeStrings } from '#/strings/ChangeStrings';
import { WorkOrderFormReviewScreenStrings as Strings } from '#/strings/WorkOrderFormReviewScreenStrings';
import { useSaveWorkOrder } from '#/workOrderForm/useSaveWorkOrder';
import { Facility_EditWorkOrderForm_EditWorkOrderDocument as EditWorkOrder } from '#/workOrderForm/workOrderFormFragments.generated';
import { editedFields } from './editedFields';
import { getDispatchState, isNew, isWithChosen } from './recipients';
import { type Content, getChanges, getSubmitInput, type StoredDetails } from './requestInputs';
import {
  type Facility_WorkOrderForm_GetWorkOrderQuery,
  Facility_WorkOrderForm_GetWorkOrderDocument as GetWorkOrder,
  Facility_WorkOrderForm_SubmitWorkOrderDocument as SubmitWorkOrder,
} from './requests.generated';
import type { WorkOrderFormSubmission } from './submission';

export type StoredWorkOrder = NonNullable<Facility_WorkOrderForm_GetWorkOrderQuery['workOrder']>;

/** A work order as it was when the form began, or when the form made it. */
type CreatedWorkOrder = {
  id: string;
  /** Where it was, and whether it could be sent on. Both are missing where only the service knew that it was made. */
  dispatchState?: string;
  canSubmit?: boolean;
};

/** The one that the form is about. */
type KnownWorkOrder = CreatedWorkOrder & StoredDetails & { facilityId: string | undefined };

type Options = {
  requestType: WorkOrderRequestType | null;
  /** Whether it is to go on, to a vendor or to staff. */
  isSentOn: boolean;
  /** Tells that all went well where the work order goes no further. */
  savedMessage: string;
  /** The work order that is edited, with what it holds. */
  workOrder?: KnownWorkOrder & Content;
  /** Makes one where there is none yet. */
  create?(
    submission: WorkOrderFormSubmission,
    photos: StoredPhoto[],
    send: Send,
    ask: Ask,
  ): Promise<CreatedWorkOrder>;
  /** Whether it may still be made, where a colleague can make that impossible. */
  isCreationPossible?(ask: Ask): Promise<boolean>;
};

/** It has moved on where others were asked than those whom the form names, or where it was cancelled. */
type Outcome = 'saved' | 'submitted' | 'movedOn';

/**
 * Saves what the form holds as a work order, sends that on where it may go, and tells how it went. Somebody else may
 * have sent it on since the form began, or the user, if the answer to that got lost: so the service is asked first.
 */
export function useSendRequest({
  requestType,
  isSentOn,
  savedMessage,
  workOrder,
  create,
  isCreationPossible,
}: Options) {
  const locale = useLocale();
  const { save, isBusy } = useSaveWorkOrder();
  const { showToast } = useToast();
  const submittedMessage =
    requestType === WorkOrderRequestType.AssignToStaffMember
      ? Strings.requestedTeamMemberSuccess
      : Strings.requestedSuccess;
  const known = useRef<KnownWorkOrder | undefined>(workOrder);
  /** What it held last, followed by what was sent since without an answer: some of that may be there. */
  const possibleContents = useRef<readonly Content[]>(workOrder ? [workOrder] : []);
  const submissions = useRef(new Set<string>());

  const read = async (ask: Ask, id: string) => {
    const { workOrder } = await ask(
      GetWorkOrder,
      { id },
      editedFields.map((field) => `workOrder.${field}` as const),
    );
    if (!workOrder) throw new ChangeRefused();
    return workOrder;
  };

  /** Returns whether the work order may go on then. */
  const saveChanges = async (
    latest: StoredWorkOrder,
    content: Content,
    isSubmitted: boolean,
    send: Send,
    ask: Ask,
  ): Promise<boolean> => {
    const input = getChanges(possibleContents.current, content, latest, {
      ...known.current!,
      requestType,
      locale,
    });
    // Whoever is asked is the vendor that the form shows, though a colleague may have wished for another since.
    const vendorId = content.values.vendorMatch?.vendor.id ?? null;
    const hasVendor = isSentOn && requestType === WorkOrderRequestType.Repair;
    if (hasVendor && vendorId !== (latest.requestedVendor?.id ?? null)) input.selectedVendorId = vendorId;
    if (Object.keys(input).length === 0) {
      // Nothing is saved or sent then: there is no success to tell of, unless an earlier attempt has made it or sent it on.
      if (isSentOn && !isSubmitted && !latest.canSubmit && !create) throw new ChangeRefused();
      return latest.canSubmit;
    }

    possibleContents.current = [...possibleContents.current, content];
    const { editWorkOrder } = await send(EditWorkOrder, { input: { workOrderId: latest.id, ...input } });
    possibleContents.current = [content];
    const { workOrder } = editWorkOrder;
    return workOrder?.canSubmit ?? isAllowed(latest.id, WorkOrderPermission.SubmitToMarketplace)(ask);
  };

  const change = async (
    submission: WorkOrderFormSubmission,
    photos: StoredPhoto[],
    send: Send,
    ask: Ask,
  ): Promise<Outcome> => {
    const values = submission.formValues;
    const content = { values, photos };
    const facilityId = values.facility?.id;
    let canSubmit: boolean | undefined;
    // A work order stays at its facility.
    if (create && known.current?.facilityId !== facilityId) {
      possibleContents.current = [...possibleContents.current, content];
      const created = await create(submission, photos, send, ask);
      known.current = { ...created, facilityId, canEditMatchingDetails: true };
      canSubmit = created.canSubmit;
      if (canSubmit !== undefined) possibleContents.current = [content];
    }

    const { id, dispatchState } = known.current!;
    const input = getSubmitInput(id, values);
    const submissionKey = JSON.stringify(input);
    const hasMovedOn = (latest: StoredWorkOrder) =>
      dispatchState ? getDispatchState(latest) !== dispatchState : !isNew(latest);
    const isAlreadySaved = (latest: StoredWorkOrder) =>
      hasMovedOn(latest) && isWithChosen(latest, values, requestType);

    if (canSubmit === undefined) {
      const latest = await read(ask, id);
      const isSubmitted = submissions.current.has(submissionKey) && isAlreadySaved(latest);
      if (isSentOn && hasMovedOn(latest) && !isSubmitted) return 'movedOn';
      canSubmit = await saveChanges(latest, content, isSubmitted, send, ask);
      if (isSubmitted) return 'submitted';
    }
    if (!isSentOn || !canSubmit) return 'saved';

    submissions.current.add(submissionKey);
    await send(
      SubmitWorkOrder,
      { input },
      { isAlreadySaved: async (ask) => isAlreadySaved(await read(ask, id)) },
    );
    return 'submitted';
  };

  /** Once there is a work order, the question is no longer whether it may be made: the user has done so. */
  const isPossible = async (ask: Ask) => {
    if (!known.current) return isCreationPossible?.(ask) ?? true;
    const { id, canSubmit } = known.current;
    return !canSubmit || isAllowed(id, WorkOrderPermission.SubmitToMarketplace)(ask);
  };

  /** Resolves to nothing after a failure, of which the user knows by then. */
  const sendRequest = async (submission: WorkOrderFormSubmission) => {
    let outcome = 'saved' as Outcome;
    const isDone = await save(
      submission.formValues.images,
      async (send, photos, ask) => {
        outcome = await change(submission, photos, send, ask);
      },
      { isPossible },
    );
    if (!isDone) return undefined;
    if (outcome === 'movedOn') showToast(ChangeStrings.choicesNotSent, { variant: 'warning' });
    else showToast(outcome === 'submitted' ? submittedMessage : savedMessage, { variant: 'success' });
    return { id: known.current!.id, isSubmitted: outcome === 'submitted' };
  };

  return { sendRequest, isBusy };
}
