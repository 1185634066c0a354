import { randomUUID } from 'expo-crypto';

/** A random id that nothing else has. */
export const createUuid = (): string => randomUUID();
