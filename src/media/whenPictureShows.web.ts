/** Waits for the camera's first picture, because browsers report earlier that the camera is ready. */
export async function whenPictureShows(): Promise<void> {
  const isWaiting = () => {
    const videos = Array.from(document.querySelectorAll('video'));
    // If the camera was closed in the meantime, there is no video.
    return videos.length > 0 && videos.every((video) => video.readyState !== video.HAVE_ENOUGH_DATA);
  };
  while (isWaiting()) await new Promise((resolve) => setTimeout(resolve, 50));
}
