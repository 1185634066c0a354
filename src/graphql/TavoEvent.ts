/** What happens inside the app and anyone may want to know; see `eventBus`. */
export enum TavoEvent {
  AUTHORIZATION_FAILED = 'authorizationFailed',
}
