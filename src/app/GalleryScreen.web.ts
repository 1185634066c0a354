export { GalleryScreen } from '#/gallery/GalleryScreen';
