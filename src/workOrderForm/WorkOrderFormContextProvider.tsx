import { type Dispatch, type ReactNode, type SetStateAction, useMemo, useState } from 'react';
import { AnalyticsContextProvider } from '#/analytics/AnalyticsContextProvider';
import { FeatureFlagsProvider } from '#/analytics/FeatureFlagsProvider';
import type { ImageItem } from '#/components/fields/ImagesField';
import type { VendorMatch, VendorMatchListType } from '#/dispatch/vendors/vendorSelection';
import type {
  CyovDataInput,
  ServiceCategory,
  VendorMatchesInput,
  WorkOrderRequestType,
} from '#/graphql/schema.generated';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { createUuid } from '#/platform/createUuid';
import { useMe } from '#/session/MeProvider';
import { OwningOrganization, useOrganization } from '#/session/OrganizationProvider';
import { createPointOfContact, type PointOfContact } from './createPointOfContact';
import type { Equipment } from './EquipmentField';
import type { ExpectedServiceTimelineOption } from './expectedServiceTimeline';
import type { Facility } from './FacilityField';
import type { IssueSelection } from './issue';
import { useMaySubmit } from './useMaySubmit';
import { useValidateTimeline } from './useValidateTimeline';
import type { Facility_SelectStaffMemberScreen_StaffMemberFragment as StaffMember } from './workOrderFormFragments.generated';

/** The values of the form for creating or editing a work order. */
export type WorkOrderFormValues = {
  facility: Pick<
    Facility,
    | 'id'
    | 'name'
    | 'address'
    | 'addressLine2'
    | 'postalCode'
    | 'cityName'
    | 'province'
    | 'accessInfo'
    | 'clientOrganization'
  > | null;
  serviceCategory: ServiceCategory | null;
  /** "other" means that the equipment isn't in the list. */
  equipment: Equipment | 'other' | null;
  issue: IssueSelection | null;
  troubleshootingSessionId: string | null;
  /** The issue is related to a previous one. Null if a stored work order has no answer. */
  isSuspectedCallback: boolean | null;
  isUnderWarranty: boolean;
  /** Null if an older work order has no description. */
  description: string | null;
  pointOfContact: PointOfContact | null;
  facilityAccessDetails: string;
  images: ImageItem[];
  vendorMatch: VendorMatch | null;
  vendorMatchListType: VendorMatchListType | null;
  /** Describes the lists from which the vendor was chosen. Sent with the submission. */
  cyovData?: CyovDataInput;
  expectedServiceTimeline: ExpectedServiceTimelineOption | null;
  firstVisitSchedulingNotes: string;
  teamMembers: readonly StaffMember[];
  /** The day on which the organization's staff comes, such as "2026-12-23". */
  internalAppointmentDate?: string;
  /** A message to an invited vendor. */
  dispatchNote: string | null;
  isCustomDispatchNote: boolean | null;
};

export type WorkOrderFormContext = {
  requestType: WorkOrderRequestType | null;
  /** The earlier work order, if its repair has to be repeated. */
  originalWorkOrderId: string | null;
  formValues: WorkOrderFormValues;
  /** To change single values, pass a function. It receives the latest values. */
  setFormValues: Dispatch<SetStateAction<WorkOrderFormValues>>;
  /** The form's values as input for the vendor search. */
  dispatchContext: VendorMatchesInput;
  submitLabel: string;
  /** The phone number that the contact had when the form opened. */
  storedPhoneNumber: string | undefined;
  isEditing: boolean;
  /** Checks the timeline, then starts the submission. */
  validateTimeline: ReturnType<typeof useValidateTimeline>['validateTimeline'];
  /** Whether the form is being submitted. All steps are locked while it is. */
  loading: boolean;
  /** Whether an attempt to submit the form may have created the work order, even if the attempt has failed. */
  workOrderMayExist: boolean;
  /** Whether the user may send the organization's work orders to vendors. */
  canSubmit: boolean;
};

const [Provider, useWorkOrderFormContext] = createRequiredContext<WorkOrderFormContext>(
  'WorkOrderFormContextProvider is not mounted.',
);

export { useWorkOrderFormContext };

/** The values of an empty form. */
export const emptyValues: WorkOrderFormValues = {
  facility: null,
  serviceCategory: null,
  equipment: null,
  issue: null,
  troubleshootingSessionId: null,
  isSuspectedCallback: false,
  isUnderWarranty: false,
  description: '',
  pointOfContact: null,
  facilityAccessDetails: '',
  images: [],
  vendorMatch: null,
  vendorMatchListType: null,
  expectedServiceTimeline: null,
  firstVisitSchedulingNotes: '',
  teamMembers: [],
  dispatchNote: null,
  isCustomDispatchNote: null,
};

type Request = {
  correlationId: string;
  requestType: WorkOrderRequestType | null;
  originalWorkOrderId: string | null;
};

const toDispatchContext = (values: WorkOrderFormValues, request: Request): VendorMatchesInput => ({
  correlationId: request.correlationId,
  facility: values.facility?.id ?? null,
  serviceCategory: values.serviceCategory,
  taxonomyNode: values.issue?.taxonomyNodeId,
  symptom: values.issue?.symptom?.id,
  equipment: values.equipment === 'other' ? null : values.equipment?.id,
  title: values.issue?.customTitle,
  description: values.description,
  images: values.images.map(({ uri }) => uri),
  expectedServiceTimeline: values.expectedServiceTimeline?.key,
  isUnderWarranty: values.isUnderWarranty,
  isSuspectedCallback: values.isSuspectedCallback,
  requestType: request.requestType,
  callbackOriginalWorkOrderId: request.originalWorkOrderId,
});

type Props = Pick<WorkOrderFormContext, 'requestType' | 'originalWorkOrderId' | 'submitLabel'> & {
  /** Read only once, so that later changes don't overwrite what the user has entered. */
  initialValues?: WorkOrderFormValues;
  /** Connects all events of the request. By default, the form creates a new id. */
  correlationId?: string;
  isEditing?: boolean;
  loading?: boolean;
  children: ReactNode;
};

/** Holds the values of a work order form for all of its screens. */
export function WorkOrderFormContextProvider({
  requestType,
  originalWorkOrderId,
  submitLabel,
  initialValues,
  correlationId: givenId,
  isEditing = false,
  loading = false,
  children,
}: Props) {
  const { me } = useMe();
  const { client } = useOrganization();
  const [ownId] = useState(createUuid);
  const correlationId = givenId ?? ownId;
  const [formValues, setFormValues] = useState(
    initialValues ?? { ...emptyValues, pointOfContact: me && createPointOfContact({ user: me }) },
  );
  const [storedPhoneNumber] = useState(initialValues?.pointOfContact?.phoneNumber);
  const dispatchContext = useMemo(
    () => toDispatchContext(formValues, { correlationId, requestType, originalWorkOrderId }),
    [formValues, correlationId, requestType, originalWorkOrderId],
  );
  const { facility, vendorMatch } = formValues;
  const ownerId = facility?.clientOrganization.id;
  const canSubmit = useMaySubmit(ownerId ?? client?.id);
  const { validateTimeline, isBusy } = useValidateTimeline();
  const [workOrderMayExist, setWorkOrderMayExist] = useState(false);
  if (loading && !workOrderMayExist) setWorkOrderMayExist(true);

  return (
    <Provider
      value={{
        requestType,
        originalWorkOrderId,
        formValues,
        setFormValues,
        dispatchContext,
        submitLabel,
        storedPhoneNumber,
        isEditing,
        validateTimeline,
        loading: loading || isBusy,
        workOrderMayExist,
        canSubmit,
      }}
    >
      <OwningOrganization id={ownerId}>
        <AnalyticsContextProvider
          value={{
            clientId: ownerId,
            vendorId: vendorMatch?.vendor.id,
            facilityId: dispatchContext.facility,
            equipmentId: dispatchContext.equipment,
            symptomId: dispatchContext.symptom,
            serviceCategory: dispatchContext.serviceCategory || null,
            correlationId,
            requestType,
            workOrderId: null,
          }}
        >
          <FeatureFlagsProvider facilityId={facility?.id}>{children}</FeatureFlagsProvider>
        </AnalyticsContextProvider>
      </OwningOrganization>
    </Provider>
  );
}
