import type { ViewStyle } from 'react-native';

/** The vertical offset, opacity and radius of the shadow at each level. */
const levels: Record<number, [height: number, opacity: number, radius: number]> = {
  0: [0, 0, 0],
  1: [1, 0.18, 1],
  2: [1, 0.2, 1.41],
  3: [1, 0.22, 2.22],
  4: [2, 0.23, 2.62],
  6: [3, 0.27, 4.65],
  8: [4, 0.3, 4.65],
  9: [4, 0.32, 5.46],
  12: [6, 0.37, 7.49],
  16: [8, 0.44, 10.32],
  24: [12, 0.58, 16],
};

/** Returns the shadow for a level, or an empty style if the app doesn't have this level. */
function makeShadow(level: number): ViewStyle {
  const shadow = levels[level];
  if (!shadow) return {};
  const [height, shadowOpacity, shadowRadius] = shadow;
  return {
    shadowColor: '#000000',
    shadowOffset: { width: 0, height },
    shadowOpacity,
    shadowRadius,
    elevation: level,
    zIndex: level,
  };
}

const shadows = { makeShadow };

export const useShadows = () => shadows;
