/** A page can't open the browser's settings. Users find them next to the address. */
export const openAppSettings = async (): Promise<void> => {};
