const smallestTouchSize = 44;

/** Returns the `hitSlop` with which a control of this size is large enough for a finger. */
export const slopAround = (size: number): number => Math.max(0, (smallestTouchSize - size) / 2);
