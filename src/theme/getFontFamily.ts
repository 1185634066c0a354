import { fallbackFaces } from './fonts';

const faces: Record<string, string> = {
  '500': 'Inter-Medium',
  '600': 'Inter-SemiBold',
  '700': 'Inter-Bold',
  bold: 'Inter-Bold',
};

/** Returns the font for a weight. Each weight is a font family of its own, so styles have no `fontWeight`. */
export const getFontFamily = (weight?: string): string =>
  (faces[weight ?? ''] ?? 'Inter-Regular') + fallbackFaces;
