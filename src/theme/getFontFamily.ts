import { fallbackFaces } from './fonts';

const faces: Record<string, string> = {
  '500': 'Inter-Medium',
  '600': 'Inter-SemiBold',
  '700': 'Inter-Bold',
  bold: 'Inter-Bold',
};

/** The face that draws a weight. Each weight is a family of its own: the platform is never given a weight. */
export const getFontFamily = (weight?: string): string =>
  (faces[weight ?? ''] ?? 'Inter-Regular') + fallbackFaces;
