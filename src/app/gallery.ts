/** The gallery of all components exists only in the browser, for development. */
export const galleryLinks = {};
