export const galleryLinks = { Gallery: '_gallery/:page' };
