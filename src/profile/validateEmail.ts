// A part never begins with what may end the part before it, so a long text is refused as fast as a short one.
const emailPattern = /^\w+(\+\w+)?([.-]\w+)*@\w+([.-]\w+)*\.\w\w+$/;

export const validateEmail = (text: string): boolean => emailPattern.test(text);
