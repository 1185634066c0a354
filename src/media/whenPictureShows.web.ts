/** In a browser the camera is ready before its first picture has come. */
export async function whenPictureShows(): Promise<void> {
  const isWaiting = () => {
    const videos = Array.from(document.querySelectorAll('video'));
    // None is left where the camera was closed meanwhile.
    return videos.length > 0 && videos.every((video) => video.readyState !== video.HAVE_ENOUGH_DATA);
  };
  while (isWaiting()) await new Promise((resolve) => setTimeout(resolve, 50));
}
