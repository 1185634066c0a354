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

/** What one request for work, or one edit of a work order, is made of. */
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
  /** "other" where there is none to name. */
  equipment: Equipment | 'other' | null;
  issue: IssueSelection | null;
  troubleshootingSessionId: string | null;
  /** The issue is related to a previous one. Null if a stored work order has no answer. */
  isSuspectedCallback: boolean | null;
  isUnderWarranty: boolean;
  /** Null where an older work order never had one. */
  description: string | null;
  pointOfContact: PointOfContact | null;
  facilityAccessDetails: string;
  images: ImageItem[];
  vendorMatch: VendorMatch | null;
  vendorMatchListType: VendorMatchListType | null;
  /** What the choice of the vendor hands over with it, for the submission. */
  cyovData?: CyovDataInput;
  expectedServiceTimeline: ExpectedServiceTimelineOption | null;
  firstVisitSchedulingNotes: string;
  teamMembers: readonly StaffMember[];
  /** The day on which the organization's staff comes, "2026-12-23". */
  internalAppointmentDate?: string;
  /** Goes to an invited vendor. */
  dispatchNote: string | null;
  isCustomDispatchNote: boolean | null;
};

export type WorkOrderFormContext = {
  requestType: WorkOrderRequestType | null;
  /** The work order whose repair is to be done once more. */
  originalWorkOrderId: string | null;
  formValues: WorkOrderFormValues;
  /** Changes of single values take a function, which starts from the latest ones. */
  setFormValues: Dispatch<SetStateAction<WorkOrderFormValues>>;
  /** The same, as the search for vendors takes it. */
  dispatchContext: VendorMatchesInput;
  submitLabel: string;
  /** That of the contact with whom the form began. */
  storedPhoneNumber: string | undefined;
  isEditing: boolean;
  /** Begins the submission. */
  validateTimeline: ReturnType<typeof useValidateTimeline>['validateTimeline'];
  /** The submission is on its way: all steps hold still. */
  loading: boolean;
  /** Whether the organization's work orders may go to vendors. */
  canSubmit: boolean;
};

const [Provider, useWorkOrderFormContext] = createRequiredContext<WorkOrderFormContext>(
  'WorkOrderFormContextProvider is not mounted.',
);

export { useWorkOrderFormContext };

/** What a new request begins with. */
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
  /** Read once: a later change doesn't touch what was typed. */
  initialValues?: WorkOrderFormValues;
  /** Goes through all events of the request. The form makes one where none is given. */
  correlationId?: string;
  isEditing?: boolean;
  loading?: boolean;
  children: ReactNode;
};

/** Holds a work order while somebody writes it, on however many screens. */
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
