/** See `gallery.ts`. */
export const GalleryScreen = undefined;
