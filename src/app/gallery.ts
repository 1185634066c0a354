/** The page of all components is for development in the browser; a phone app has none. */
export const galleryLinks = {};
