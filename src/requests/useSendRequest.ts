import { useRef } from 'react';
import { useToast } from '#/components/feedback/ToastProvider';
import { movedOnText } from '#/dispatch/vendors/movedOn';
import { WorkOrderRequestType } from '#/graphql/schema.generated';
import { type Ask, ChangeRefused, type Send } from '#/screen/useChange';
import { applyToList } from '#/screen/userChanges';
import { useLocale } from '#/session/MeProvider';
import { WorkOrderFormReviewScreenStrings as Strings } from '#/strings/WorkOrderFormReviewScreenStrings';
import { type StoredPhoto, useSaveWorkOrder } from '#/workOrderForm/useSaveWorkOrder';
import type { WorkOrderFormValues } from '#/workOrderForm/WorkOrderFormContextProvider';
import { Facility_EditWorkOrderForm_EditWorkOrderDocument as EditWorkOrder } from '#/workOrderForm/workOrderFormFragments.generated';
import { getPlace, isWithChosen } from './recipients';
import { getEditInput, getSubmitInput } from './requestInputs';
import {
  type Facility_WorkOrderForm_GetWorkOrderQuery,
  Facility_WorkOrderForm_GetWorkOrderDocument as GetWorkOrder,
  Facility_WorkOrderForm_SubmitWorkOrderDocument as SubmitWorkOrder,
} from './requests.generated';
import type { WorkOrderFormSubmission } from './submission';

export type StoredWorkOrder = NonNullable<Facility_WorkOrderForm_GetWorkOrderQuery['workOrder']>;

type Content = { values: WorkOrderFormValues; photos: readonly StoredPhoto[] };

/** The work order that the form is about. */
type KnownWorkOrder = {
  id: string;
  facilityId: string | undefined;
  /** What it held last. */
  content: Content;
  /** What was sent since, without an answer: some of it may be there. */
  unanswered?: readonly Content[];
  /** Where it was when the form began. */
  place: string;
  canEditMatchingDetails: boolean;
  storedPhoneNumber?: string | null;
  storedNotes?: string;
};

/** A new work order. Whether it may go on is missing where only the service knew that it was made. */
type MadeWorkOrder = { id: string; place: string; canSubmit?: boolean };

type Options = {
  requestType: WorkOrderRequestType | null;
  /** Whether it is to go on, to a vendor or to staff. */
  isSentOn: boolean;
  /** Tells that all went well where the work order goes no further. */
  savedMessage: string;
  /** The work order that is edited. */
  workOrder?: KnownWorkOrder;
  /** Makes one where there is none yet. */
  make?(submission: WorkOrderFormSubmission, photos: StoredPhoto[], send: Send): Promise<MadeWorkOrder>;
};

type SentRequest = {
  id: string;
  isSubmitted: boolean;
  /** Others were asked than those whom the form names, or it was cancelled. */
  hasMovedOn?: boolean;
};

/**
 * Saves what the form holds as a work order, sends that on where it may go, and tells how it went. Somebody else may
 * have sent it on since the form began, or the user, if the answer to that got lost: so the service is asked first.
 */
export function useSendRequest({ requestType, isSentOn, savedMessage, workOrder, make }: Options) {
  const locale = useLocale();
  const { save, isBusy } = useSaveWorkOrder();
  const { showToast } = useToast();
  const known = useRef(workOrder);
  const submissions = useRef(new Set<string>());
  const submittedMessage =
    requestType === WorkOrderRequestType.AssignToStaffMember
      ? Strings.requestedTeamMemberSuccess
      : Strings.requestedSuccess;

  const read = async (ask: Ask, id: string) => {
    const { workOrder } = await ask(GetWorkOrder, { id });
    if (!workOrder) throw new ChangeRefused();
    return workOrder;
  };

  /** Returns whether the work order may go on then. */
  const saveChanges = async (latest: StoredWorkOrder, content: Content, send: Send): Promise<boolean> => {
    const { values, photos } = content;
    const former = known.current!;
    const { unanswered = [] } = former;
    // What was changed, and what was changed back.
    const inputs = [former.content, ...unanswered].map((before) =>
      getEditInput(before.values, values, { ...former, requestType, locale }),
    );
    const input: (typeof inputs)[number] = Object.assign({}, ...inputs);
    if (requestType !== latest.requestType) input.requestType = requestType;
    // Whoever is asked is the vendor that the form shows, though a colleague may have wished for another since.
    const vendorId = values.vendorMatch?.vendor.id ?? null;
    const hasVendor = isSentOn && requestType === WorkOrderRequestType.Repair;
    if (hasVendor && vendorId !== (latest.requestedVendor?.id ?? null)) input.selectedVendorId = vendorId;
    const removed = unanswered
      .flatMap((content) => content.photos)
      .filter(({ url }) => !photos.some((photo) => photo.url === url));
    if (removed.length > 0 || JSON.stringify(photos) !== JSON.stringify(former.content.photos)) {
      const latestPhotos = latest.images.map(({ url }) => ({ url }));
      input.images = applyToList([...former.content.photos, ...removed], photos, latestPhotos);
    }
    if (Object.keys(input).length === 0) return latest.canSubmit;

    known.current = { ...former, unanswered: [...unanswered, content] };
    const { editWorkOrder } = await send(EditWorkOrder, { input: { workOrderId: latest.id, ...input } });
    if (!editWorkOrder.workOrder) throw new ChangeRefused();
    known.current = { ...former, unanswered: [], content };
    return editWorkOrder.workOrder.canSubmit;
  };

  const change = async (
    submission: WorkOrderFormSubmission,
    photos: StoredPhoto[],
    send: Send,
    ask: Ask,
  ): Promise<SentRequest> => {
    const { formValues } = submission;
    const content = { values: formValues, photos };
    const facilityId = formValues.facility?.id;
    let made: MadeWorkOrder | undefined;
    // A work order stays at its facility.
    if (make && known.current?.facilityId !== facilityId) {
      made = await make(submission, photos, send);
      const { id, place } = made;
      known.current = { id, place, facilityId, content, canEditMatchingDetails: true };
    }
    const { id, place } = known.current!;
    const input = getSubmitInput(id, formValues);
    const hasMoved = (latest: StoredWorkOrder) => getPlace(latest) !== place;
    const isThere = (latest: StoredWorkOrder) =>
      hasMoved(latest) && isWithChosen(latest, formValues, requestType);

    let canSubmit = made?.canSubmit;
    if (canSubmit === undefined) {
      const latest = await read(ask, id);
      const isSubmitted = submissions.current.has(JSON.stringify(input)) && isThere(latest);
      if (isSentOn && hasMoved(latest) && !isSubmitted) return { id, isSubmitted, hasMovedOn: true };
      canSubmit = await saveChanges(latest, content, send);
      if (isSubmitted) return { id, isSubmitted };
    }
    if (!isSentOn || !canSubmit) return { id, isSubmitted: false };

    submissions.current.add(JSON.stringify(input));
    await send(SubmitWorkOrder, { input }, { isThere: async (ask) => isThere(await read(ask, id)) });
    return { id, isSubmitted: true };
  };

  /** Resolves to nothing after a failure, of which the user knows by then. */
  const sendRequest = async (submission: WorkOrderFormSubmission): Promise<SentRequest | undefined> => {
    const results: SentRequest[] = [];
    const isDone = await save(submission.formValues.images, async (send, photos, ask) => {
      results.push(await change(submission, photos, send, ask));
    });
    const [sent] = results;
    if (!isDone || !sent) return undefined;
    if (sent.hasMovedOn) showToast(movedOnText, { variant: 'warning' });
    else showToast(sent.isSubmitted ? submittedMessage : savedMessage, { variant: 'success' });
    return sent;
  };

  return { sendRequest, isBusy };
}
