import { Field } from '#/components/fields/Field';
import { Check } from '#/components/icons/Check';
import { Delete } from '#/components/icons/Delete';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { User } from '#/components/User';
import { WorkOrderTeamMemberAssignmentOutcome } from '#/graphql/schema.generated';
import { ImageGridList } from '#/screen/ImageGridList';
import { format } from '#/strings/StringTable';
import { VisitsScreenStrings } from '#/strings/VisitsScreenStrings';
import type { Facility_VisitsScreen_AssignmentFragment } from './VisitsScreen.generated';
import { WorkHeading } from './WorkHeading';

type Props = {
  assignment: Facility_VisitsScreen_AssignmentFragment;
  assignmentNumber: number;
  facilityTimeZone: string;
  onPhotoPressed(url: string): void;
};

/** The report of a member of the organization's own staff about their work. */
export function InternalVisitDetails({
  assignment,
  assignmentNumber,
  facilityTimeZone,
  onPhotoPressed,
}: Props) {
  const { outcome, resolvedAt, assignedUser, photos, notes } = assignment;
  const isResolved = outcome === WorkOrderTeamMemberAssignmentOutcome.Completed;

  return (
    <Column gap={32}>
      <WorkHeading
        title={format(VisitsScreenStrings.internalVisitDetailsTitle, assignmentNumber)}
        endedAt={resolvedAt}
        facilityTimeZone={facilityTimeZone}
      />
      <Field label={VisitsScreenStrings.outcomeLabel}>
        <Row alignItems="center" gap={8}>
          {isResolved ? <Check size={20} color="success" /> : <Delete size={18} color="critical" />}
          <Typography role="body">
            {isResolved ? VisitsScreenStrings.resolved : VisitsScreenStrings.unresolved}
          </Typography>
        </Row>
      </Field>
      <Field label={VisitsScreenStrings.assignedToLabel}>
        <User user={assignedUser} />
      </Field>
      <Field label={VisitsScreenStrings.afterPhotosLabel}>
        {photos.length > 0 && (
          <ImageGridList
            images={photos.map(({ photo }) => photo)}
            onImagePressed={({ url }) => onPhotoPressed(url)}
          />
        )}
      </Field>
      <Field label={VisitsScreenStrings.notesLabel}>
        {/* Notes are optional. Without them, the field is empty and doesn't show the dash for a missing value. */}
        <Typography role="body">{notes}</Typography>
      </Field>
    </Column>
  );
}
