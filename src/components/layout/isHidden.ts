/** Whether a screen is hidden. Browsers hide covered screens, which then report a size and a position of 0. */
export const isHidden = ({ width }: { width: number }) => width === 0;
