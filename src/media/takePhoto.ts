import type { CameraView } from 'expo-camera';

/** Takes a photo and returns the address of its file. The quality goes from 0 to 1. */
export async function takePhoto(camera: CameraView, quality: number): Promise<string> {
  return (await camera.takePictureAsync({ quality, imageType: 'jpg' })).uri;
}
