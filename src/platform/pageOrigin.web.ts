export const pageOrigin = window.location.origin;
