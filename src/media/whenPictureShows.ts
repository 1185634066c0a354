/** Only browsers need this. On phones, a camera that is ready already shows its picture. */
export const whenPictureShows = async (): Promise<void> => {};
