/** True once codes can be read from the camera; on a phone the system does that. */
export const useCodeReader = (): boolean => true;
