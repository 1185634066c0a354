import type { ReactNode } from 'react';
import { AlarmClock } from '#/components/icons/AlarmClock';
import { BusinessCrossroad } from '#/components/icons/BusinessCrossroad';
import { Calendar } from '#/components/icons/Calendar';
import { Calendar1 } from '#/components/icons/Calendar1';
import { CalendarEdit1 } from '#/components/icons/CalendarEdit1';
import { ContentPaperEdit } from '#/components/icons/ContentPaperEdit';
import type { Icon } from '#/components/icons/createIcon';
import { MultipleNeutral2 } from '#/components/icons/MultipleNeutral2';
import { PhoneActionsRefresh } from '#/components/icons/PhoneActionsRefresh';
import { SafetyHelmetMine1 } from '#/components/icons/SafetyHelmetMine1';
import { ListItem } from '#/components/ListItem';
import { ListSection } from '#/components/ListSection';
import { Card } from '#/components/layout/Card';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { ExpectedServiceTimeline, WorkOrderRequestType } from '#/graphql/schema.generated';
import { getFullName } from '#/session/getFullName';
import { format } from '#/strings/StringTable';
import { WorkOrderFormReviewScreenStrings as Strings } from '#/strings/WorkOrderFormReviewScreenStrings';
import type { ExpectedServiceTimelineOption } from '#/workOrderForm/expectedServiceTimeline';
import {
  useWorkOrderFormContext,
  type WorkOrderFormContext,
} from '#/workOrderForm/WorkOrderFormContextProvider';
import { VendorSection } from './VendorSection';

type Details = { Icon: Icon; title: string; description?: ReactNode };

function getTimelineRow({ key, label, expectedArrivalTimestamp }: ExpectedServiceTimelineOption): Details {
  if (key === ExpectedServiceTimeline.Flexible) {
    return { Icon: Calendar, title: Strings.flexibleExpectedServiceTimelineLabel };
  }
  if (key === ExpectedServiceTimeline.Asap) {
    return {
      Icon: AlarmClock,
      title: label ?? '',
      description: (
        <Typography role="label-small-colour" color="critical">
          {Strings.asapExpectedServiceTimelineDescription}
        </Typography>
      ),
    };
  }
  const arrival = formatTimestamp(expectedArrivalTimestamp, TimestampFormat.TIME_DATE_ZONED);
  return {
    Icon: Calendar,
    title: label ?? '',
    description: arrival && format(Strings.defaultExpectedServiceTimelineDescription, arrival),
  };
}

type Request = Pick<WorkOrderFormContext, 'requestType' | 'originalWorkOrderId' | 'formValues' | 'canSubmit'>;

function getTypeRow({ requestType, canSubmit, formValues }: Request): Details | false {
  if (requestType === WorkOrderRequestType.Repair) {
    return {
      Icon: SafetyHelmetMine1,
      title: canSubmit ? Strings.repairRequestLabel : Strings.repairRequestForTriageLabel,
      description: canSubmit ? Strings.repairRequestDescription : Strings.triageToVendorDescription,
    };
  }
  if (requestType !== WorkOrderRequestType.AssignToStaffMember) return false;
  const names = formValues.teamMembers.map(getFullName).join(', ');
  return {
    Icon: MultipleNeutral2,
    title: canSubmit ? Strings.teamMemberAssignmentLabel : Strings.teamMemberAssignmentForTriageLabel,
    description: canSubmit
      ? format(Strings.teamMemberAssignmentDescription, names)
      : Strings.teamMemberAssignmentForTriageDescription,
  };
}

/** Returns the rows about the schedule, the type and the terms of the work request. */
function getDetails(request: Request): Details[] {
  const { originalWorkOrderId, requestType, formValues } = request;
  const { internalAppointmentDate, expectedServiceTimeline, firstVisitSchedulingNotes } = formValues;
  const rows: (Details | null | undefined | false | '')[] = [
    internalAppointmentDate && {
      Icon: Calendar1,
      title: format(Strings.scheduledFor, formatTimestamp(internalAppointmentDate, TimestampFormat.DATE)),
    },
    expectedServiceTimeline && getTimelineRow(expectedServiceTimeline),
    firstVisitSchedulingNotes && {
      Icon: CalendarEdit1,
      title: Strings.schedulingNotesLabel,
      description: firstVisitSchedulingNotes,
    },
    getTypeRow(request),
    // If staff do the work, the terms don't apply, even if the user chose a vendor before.
    !originalWorkOrderId &&
      requestType !== WorkOrderRequestType.AssignToStaffMember &&
      formValues.vendorMatch && {
        Icon: ContentPaperEdit,
        title: Strings.serviceCallTermsLabel,
        description: Strings.serviceCallTermsDescription,
      },
    originalWorkOrderId && {
      Icon: PhoneActionsRefresh,
      title: Strings.callbackLabel,
      description: Strings.callbackDescription,
    },
  ];
  return rows.filter((row) => !!row);
}

const typesForVendors: (WorkOrderRequestType | null)[] = [
  WorkOrderRequestType.Repair,
  WorkOrderRequestType.Emergency,
  WorkOrderRequestType.Quote,
];

/** Shows who gets the work request, and when the work is due. */
export function SummaryCard() {
  const request = useWorkOrderFormContext();
  const rows = getDetails(request);
  // Users who submit for triage don't have to choose a vendor.
  const hasVendor = request.canSubmit || request.formValues.vendorMatch !== null;
  return (
    <Card>
      <ListSection gap={16} separator={<Divider />}>
        {!request.canSubmit && <SubmitForTriageSection />}
        {hasVendor && typesForVendors.includes(request.requestType) && <VendorSection />}
        {rows.length > 0 && (
          <Column gap={16}>
            {rows.map((row) => (
              <DetailsRow key={row.title} {...row} />
            ))}
          </Column>
        )}
      </ListSection>
    </Card>
  );
}

const DetailsRow = ({ Icon, title, description }: Details) => (
  <Row gap={16}>
    <Icon size={18} />
    <Column flex={1} gap={4}>
      <Typography role="body-small-bold">{title}</Typography>
      {typeof description === 'string' && description ? (
        <Typography role="body-small" color="subdued">
          {description}
        </Typography>
      ) : (
        description || null
      )}
    </Column>
  </Row>
);

const SubmitForTriageSection = () => (
  <Column gap={16}>
    <Typography role="heading3">{Strings.submitForTriageTitle}</Typography>
    <ListItem icon={BusinessCrossroad} iconStyle="icon-contained">
      {Strings.submitForTriageDescription}
    </ListItem>
  </Column>
);
