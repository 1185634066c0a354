import { lazy } from 'react';

export const galleryLinks = { Gallery: '_gallery/:page' };
export const GalleryScreen = lazy(async () => ({
  default: (await import('#/gallery/GalleryScreen')).GalleryScreen,
}));
