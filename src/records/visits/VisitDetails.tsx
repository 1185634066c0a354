import { Field } from '#/components/fields/Field';
import { Column } from '#/components/layout/Column';
import { User } from '#/components/User';
import { getTimeWindow } from '#/formatting/dates';
import type { NodeOf } from '#/graphql/usePagedConnection';
import { ImageGridList } from '#/screen/ImageGridList';
import { format } from '#/strings/StringTable';
import { VisitOutcomeTitleStrings } from '#/strings/VisitOutcomeTitleStrings';
import { VisitsScreenStrings } from '#/strings/VisitsScreenStrings';
import type { Facility_VisitsScreen_GetVisitsQuery } from './VisitsScreen.generated';
import { WorkHeading } from './WorkHeading';

type Props = {
  visit: NodeOf<Facility_VisitsScreen_GetVisitsQuery, 'visits'>;
  visitNumber: number;
  facilityTimeZone: string;
  onPhotoPressed(url: string): void;
};

/** The report of the vendor's technician about a visit. Until the visit has ended, some fields are left out. */
export function VisitDetails({ visit, visitNumber, facilityTimeZone, onPhotoPressed }: Props) {
  const { endedAt, outcome, appointment, visitedBy, beforeImages, afterImages } = visit;
  const renderPhotos = (images: typeof beforeImages) =>
    images.length > 0 && <ImageGridList images={images} onImagePressed={({ url }) => onPhotoPressed(url)} />;

  return (
    <Column gap={32}>
      <WorkHeading
        title={
          endedAt
            ? format(VisitsScreenStrings.endedVisitDetailsTitle, visitNumber)
            : VisitsScreenStrings.inProgressVisitDetailsTitle
        }
        endedAt={endedAt}
        facilityTimeZone={facilityTimeZone}
      />
      {endedAt && (
        <Field label={VisitsScreenStrings.outcomeLabel}>{outcome && VisitOutcomeTitleStrings[outcome]}</Field>
      )}
      <Field label={VisitsScreenStrings.appointmentTimeLabel}>
        {getTimeWindow(appointment?.startsAt, appointment?.endsAt, facilityTimeZone)}
      </Field>
      <Field label={VisitsScreenStrings.technicianLabel}>{visitedBy && <User user={visitedBy} />}</Field>
      <Field label={VisitsScreenStrings.managerPresentLabel}>{visit.facilityManagerName}</Field>
      <Field label={VisitsScreenStrings.beforePhotosLabel}>{renderPhotos(beforeImages)}</Field>
      {endedAt && (
        <>
          <Field label={VisitsScreenStrings.afterPhotosLabel}>{renderPhotos(afterImages)}</Field>
          <Field label={VisitsScreenStrings.notesLabel}>{visit.notes}</Field>
          <Field label={VisitsScreenStrings.recommendationsLabel}>{visit.recommendations}</Field>
        </>
      )}
    </Column>
  );
}
