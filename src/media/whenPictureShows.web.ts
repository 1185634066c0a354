/** In a browser the camera is ready before its first picture has come. */
export async function whenPictureShows(): Promise<void> {
  const isShown = () =>
    Array.from(document.querySelectorAll('video')).some(
      (video) => video.readyState === video.HAVE_ENOUGH_DATA,
    );
  while (!isShown()) await new Promise((resolve) => setTimeout(resolve, 50));
}
