import { characters } from './characters';

/** A value to read that may be missing. */
export const replaceEmptyTextWithDash = (text?: string | null): string => text || characters.emdash;
