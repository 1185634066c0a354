/** In a browser a screen that another one covers is hidden. It then reports no size, and that it stands at the top. */
export const isHidden = ({ width }: { width: number }) => width === 0;
