/** Whether the app can read codes from the camera yet. On phones, it always can. */
export const useCodeReader = (): boolean => true;
