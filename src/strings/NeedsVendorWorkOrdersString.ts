import { VendorDispatchRequestDeclineReasonChoices } from '#/graphql/schema.generated';

export const NeedsVendorWorkOrdersString = {
  title: 'Needs Vendor',
  emptyPlaceHolder: 'No declined or expired vendor requests.',
  actionButton: 'Select New Vendor',
  successfulToast: 'New vendor has been selected.',
  vendorDeclinedTitle: 'Vendor Declined Request',
  reason: 'Reason: ',
  noResponseFromVendor: 'No Response from Vendor',
  requestExpiredTitle: 'Request Expired',
  declinedReasons: {
    [VendorDispatchRequestDeclineReasonChoices.TooBusy]: 'Too busy',
    [VendorDispatchRequestDeclineReasonChoices.DoNotHaveTheRightEquipment]: 'Do not have the right equipment',
    [VendorDispatchRequestDeclineReasonChoices.TooFar]: 'Not in my service area',
    [VendorDispatchRequestDeclineReasonChoices.NotInMyFieldOfExpertise]: 'Not in my field of expertise',
    [VendorDispatchRequestDeclineReasonChoices.WeDoNotServiceThisRestaurant]:
      'We do not service this restaurant',
    [VendorDispatchRequestDeclineReasonChoices.Other]: 'Other',
  },
} as const;
