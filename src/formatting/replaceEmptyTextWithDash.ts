import { characters } from './characters';

export const replaceEmptyTextWithDash = (text?: string | null): string => text || characters.emdash;
