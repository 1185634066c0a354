export enum AnalyticsSource {
  FACILITY_APP = 'FACILITY_APP',
  VENDOR_APP = 'VENDOR_APP',
}

export enum AnalyticsEventType {
  ANALYTICS = 'ANALYTICS',
}

export enum AnalyticsEventSource {
  FRONTEND = 'FRONTEND',
}

export enum AnalyticsProductWorkflow {
  WORK_ORDER_SUBMISSION = 'work_order_submission',
  NOTE_STATUS_UPDATE = 'note_status_update',
  WORK_ORDER_NOTE_INQUIRY_TO_VENDOR = 'work_order_note_inquiry_to_vendor',
  CREATE_CALLBACK = 'create_callback',
  LOGIN = 'login',
  VENDOR_DAILY_MENU = 'vendor_daily_menu',
}

export enum ClickElementType {
  SECTION = 'SECTION',
  LINK = 'LINK',
  BUTTON = 'BUTTON',
  DROPDOWN_OPTION = 'DROPDOWN_OPTION',
  CHECKBOX = 'CHECKBOX',
  ACCORDION = 'ACCORDION',
  RADIO_BUTTON = 'RADIO_BUTTON',
  LIST_ITEM = 'LIST_ITEM',
}

export enum DisplayElementType {
  MODAL = 'MODAL',
  POPUP = 'POPUP',
  ALERT = 'ALERT',
  CARD = 'CARD',
  BANNER = 'BANNER',
}

export enum AnalyticsOrganizationType {
  VENDOR = 'VENDOR',
  CLIENT = 'CLIENT',
}

export enum AnalyticsEventName {
  SCREEN_VIEWED = 'Screen Viewed',
  FILE_DOWNLOADED = 'File Downloaded',
  FILE_DELETED = 'File Deleted',
  ELEMENT_DISPLAYED = 'Element Displayed',
  ELEMENT_CLICKED = 'Element Clicked',
  PUSH_NOTIFICATION_TAPPED = 'Push Notification Tapped',
  DEEP_LINK_OPENED = 'Deep Link Opened',
  EXPERIMENT_VIEWED = 'Experiment Viewed',
}

export enum AnalyticsFileType {
  PDF = 'PDF',
  JPG = 'JPG',
}

/** Topics of an inquiry in the legacy click event. The service's own enum with this name is different. */
export enum InquiryType {
  INVOICE = 'invoice',
  PARTS_UPDATE = 'parts_update',
  QUOTE = 'quote',
}

/** The legacy click event. */
export enum EventType {
  ButtonClicked = 'ButtonClicked',
}
