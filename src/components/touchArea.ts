const smallestTouchSize = 44;

/** How far a control of this size has to react beyond its edge for a finger to hit it. */
export const slopAround = (size: number): number => Math.max(0, (smallestTouchSize - size) / 2);
