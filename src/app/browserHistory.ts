/** A phone's back button is the navigator's own. */
export const browserHistory = undefined;
