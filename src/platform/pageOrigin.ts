/** Origin of the page that runs the app. A phone app has none. */
export const pageOrigin = '';
