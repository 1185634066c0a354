/** Events that all parts of the app can listen to through `eventBus`. */
export enum TavoEvent {
  AUTHORIZATION_FAILED = 'authorizationFailed',
}
