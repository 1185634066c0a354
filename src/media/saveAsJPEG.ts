import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

/** The address of a file, or a picture that has no file yet. */
type Picture = Parameters<typeof ImageManipulator.manipulate>[0];

/**
 * Saves a picture as a JPEG file with its top side up, and returns the file's address. The quality goes from 0
 * to 1.
 */
export async function saveAsJPEG(picture: Picture, quality: number): Promise<string> {
  const context = ImageManipulator.manipulate(picture);
  const image = await context.renderAsync();
  const file = await image.saveAsync({ format: SaveFormat.JPEG, compress: quality });
  context.release();
  image.release();
  return file.uri;
}
