export const galleryLinks = { Gallery: '_gallery/:page' };
export { GalleryScreen } from '#/gallery/GalleryScreen';
