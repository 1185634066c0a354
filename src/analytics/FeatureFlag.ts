/** Features that the service can turn on for an app version, an organization or a facility. */
export enum FeatureFlag {
  BlockCyovDispatchExpiry = 'BLOCK_CYOV_DISPATCH_EXPIRY',
  ClientRequestMpQuote = 'CLIENT_REQUEST_MP_QUOTE',
  CoreMarket = 'CORE_MARKET',
  CameraModuleImprovements = 'CAMERA_MODULE_IMPROVEMENTS',
  DisableIssueTree = 'DISABLE_ISSUE_TREE',
  ConfirmContactInfo = 'CONFIRM_CONTACT_INFO',
  KustomerHelp = 'KUSTOMER_HELP',
  vendorSourcingPartsEta = 'VENDOR_SOURCING_PARTS_ETA',
  StaffSelectHideAdmin = 'STAFF_SELECT_HIDE_ADMIN',
  OstrelMobileDispatchToInvitedVendor = 'OSTREL_MOBILE_DISPATCH_TO_INVITED_VENDOR',
}
