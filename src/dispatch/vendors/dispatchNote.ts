import { getCategory } from '#/categories/serviceCategories';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { InvitedVendorDispatchDrawerStrings } from '#/strings/InvitedVendorDispatchDrawerStrings';
import { format } from '#/strings/StringTable';

/** The details of a job that the note to a vendor contains. */
export type DispatchNoteContext = {
  pointOfContactName: string;
  facilityName: string;
  facilityAddress: string;
  serviceCategory: ServiceCategory | null | undefined;
  issueDescription: string;
};

/** Returns the default note to a vendor that hasn't joined the service yet. */
export const writeDispatchNote = (context: DispatchNoteContext): string =>
  format(
    InvitedVendorDispatchDrawerStrings.defaultMessage,
    context.pointOfContactName,
    context.facilityName,
    context.facilityAddress,
    getCategory(context.serviceCategory)?.name ?? '',
    context.issueDescription,
  );
