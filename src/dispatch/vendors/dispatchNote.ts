import { getCategory } from '#/categories/serviceCategories';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { InvitedVendorDispatchDrawerStrings } from '#/strings/InvitedVendorDispatchDrawerStrings';
import { format } from '#/strings/StringTable';

/** What the note to a vendor tells of a job. */
export type DispatchNoteContext = {
  pointOfContactName: string;
  facilityName: string;
  facilityAddress: string;
  serviceCategory: ServiceCategory | null | undefined;
  issueDescription: string;
};

/** The note that a vendor gets who has not joined the service yet, unless the user writes another. */
export const writeDispatchNote = (context: DispatchNoteContext): string =>
  format(
    InvitedVendorDispatchDrawerStrings.defaultMessage,
    context.pointOfContactName,
    context.facilityName,
    context.facilityAddress,
    getCategory(context.serviceCategory)?.name ?? '',
    context.issueDescription,
  );
