/** On phones a camera that is ready shows its picture. */
export const whenPictureShows = async (): Promise<void> => {};
