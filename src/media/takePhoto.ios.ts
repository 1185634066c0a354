import type { CameraView } from 'expo-camera';
import { saveAsJPEG } from './saveAsJPEG';

/**
 * Takes a photo and returns the address of its file. The quality goes from 0 to 1. An iPhone's camera stores most
 * photos sideways, with a note that tells how to turn them. Readers that ignore this note would show them wrong, so
 * the app turns them itself.
 */
export async function takePhoto(camera: CameraView, quality: number): Promise<string> {
  const photo = await camera.takePictureAsync({ pictureRef: true });
  const uri = await saveAsJPEG(photo, quality);
  photo.release();
  return uri;
}
